using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Greenstack.Bench;

/// <summary>The least that a MonoGame program can be: a window of the view's size, cleared each frame.</summary>
internal sealed class EmptyWindow : Microsoft.Xna.Framework.Game
{
    /// <summary>
    /// With this and the path of a file, the program only shows the window, and notes its first picture in the file.
    /// </summary>
    public const string Option = "--empty-window";

    public EmptyWindow() => _ = new GraphicsDeviceManager(this)
    {
        GraphicsProfile = GraphicsProfile.HiDef,
        PreferredBackBufferWidth = (int)Screen.Width,
        PreferredBackBufferHeight = (int)Screen.Height,
        PreferredDepthStencilFormat = DepthFormat.None,
        SynchronizeWithVerticalRetrace = false,
    };

    public Action? OnFirstPicture { get; set; }

    /// <summary>A window whose <see cref="Microsoft.Xna.Framework.Game.GraphicsDevice"/> is ready to be drawn with.</summary>
    public static EmptyWindow Open()
    {
        var window = new EmptyWindow();
        window.RunOneFrame();
        return window;
    }

    protected override void Draw(GameTime gameTime) => GraphicsDevice.Clear(Color.Indigo);

    protected override void EndDraw()
    {
        base.EndDraw();
        OnFirstPicture?.Invoke();
        OnFirstPicture = null;
    }
}
