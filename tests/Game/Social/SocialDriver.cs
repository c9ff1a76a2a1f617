using Greenstack.Services;

namespace Greenstack.Tests;

/// <summary>Uses links and friends as the backend and a player would.</summary>
public static class SocialDriver
{
    public static SocialServices StandIns => World.Get<SocialServices>();

    public static string? Said => OverlayMessageManager.Required.ShownText;

    /// <summary>The text of the message screen; null while there is none.</summary>
    public static string? Message =>
        PopupController.Required.Find<PopupMessage>() is { IsVisible: true } popup ? popup.MessageLabel.text : null;

    extension(TestGame game)
    {
        /// <summary>Makes the backend push a link, and lets the game take it.</summary>
        public void Push(params (string Key, string Value)[] query)
        {
            game.Services.Backend.Players.Pushes.Push(game.State.PlayerID, PushedLinks.Link(query));
            game.Run(0.6);
        }

        /// <summary>Taps, and waits for screens to open and the backend to answer.</summary>
        public void Press(string name)
        {
            game.World.Tap(name);
            game.Run(0.6);
        }

        public void Enter(string text)
        {
            InputState.Current.Type(text);
            game.World.PressKey(Key.Enter);
            game.Run(0.6);
        }

        public void CloseScreens()
        {
            PopupController.Required.HideAll();
            game.Run(0.6);
        }

        /// <summary>Waits until a restore has rebooted the game.</summary>
        public void AwaitRestart()
        {
            GameState before = game.State;
            game.RunUntil(() => LiveState.OrNull is { } state && state != before);
            game.FinishBoot();
        }
    }
}
