namespace Greenstack.Game;

/// <summary>Stretches a widget over the safe area of the view.</summary>
public sealed class CanvasSafeAreaSizer : Component
{
    public Widget? SafeAreaTransform { get; set; }

    protected override void OnWake()
    {
        if (SafeAreaTransform is null)
            return;
        Log.Info("Applying sizing to SafeAreaTransform");
        RectTransformUtils.MatchAnchors(SafeAreaTransform, DeviceStateManager.SafeArea);
    }
}
