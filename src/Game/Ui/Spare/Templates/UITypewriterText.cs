namespace Greenstack.Game;

/// <summary>Types the text of the label that it sits on, character by character, from its first frame.</summary>
public sealed class UITypewriterText : Component
{
    private Routine? typing;
    private bool isFinished;

    public Action? OnTypewriteFinished { get; set; }

    public float DelayBetweenCharacters { get; set; } = 0.125f;

    public UILabel Label => (UILabel)Owner;

    /// <summary>What the label said before the typing began.</summary>
    public string FullText => field ??= Label.text;

    /// <summary>If the label has been typed before, it shows the message at once.</summary>
    public static UITypewriterText Animate(UILabel label, string? message, float characterDelay, Action? callback)
    {
        label.text = message ?? label.text;
        UITypewriterText typewriter = label.Find<UITypewriterText>() ?? label.Add<UITypewriterText>();
        typewriter.OnTypewriteFinished = callback;
        typewriter.DelayBetweenCharacters = characterDelay;
        return typewriter;
    }

    public IEnumerator<Wait> PlayText()
    {
        for (int length = 1; length <= FullText.Length; length++)
        {
            Label.text = FullText[..length];
            yield return Wait.Seconds(DelayBetweenCharacters);
        }

        Finish();
    }

    public void SkipToEnd()
    {
        typing?.Stop();
        Label.text = FullText;
        Finish();
    }

    protected override void OnStart()
    {
        if (!isFinished)
            typing = StartRoutine(PlayText());
    }

    private void Finish()
    {
        isFinished = true;
        OnTypewriteFinished?.Invoke();
    }
}
