namespace Greenstack.Game;

/// <summary>Pell and Wendrick greet the new boss.</summary>
public sealed class WelcomeStep : TutorialBaseStep<BaseGameTutorialController>
{
    private static readonly Line[] Lines =
    [
        new(Pell, Humor.Happy, "tutorial-base-step1_01"),
        new(Wendrick, Humor.Surprised, "tutorial-base-step1_02"),
        new(Pell, Humor.Default, "tutorial-base-step1_03"),
        new(Pell, Humor.Default, "tutorial-base-step1_04"),
        new(Pell, Humor.Angry, "tutorial-base-step2"),
    ];

    /// <summary>When a player starts all over, the notes of the previous game are still on the device.</summary>
    protected override void PostStart()
    {
        Preferences.Current.Delete(ChestFreeStep.CollectedKey);
        Preferences.Current.Delete(BoostStoreStep.GivenKey);
        Preferences.Current.Delete(BoostStoreStep.UsedKey);
        Preferences.Current.Delete(RenovateStep.BoughtKey);
    }

    protected override void Play()
    {
        if (Begin(AtFirstTable) && Tell(Lines))
            AdvanceTutorial();
    }
}
