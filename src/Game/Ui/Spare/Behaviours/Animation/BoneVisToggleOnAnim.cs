namespace Greenstack.Game;

/// <summary>Shows some objects only while its object's animator plays certain clips.</summary>
public sealed class BoneVisToggleOnAnim(string[] clipsToShowBone, SceneObject[] bones) : Component
{
    protected override void OnUpdate()
    {
        if (Owner.Find<Animator>()?.CurrentClip is not { } clip)
            return;
        bool show = clipsToShowBone.Contains(clip.Name);
        foreach (SceneObject bone in bones)
            bone.Active = show;
    }
}
