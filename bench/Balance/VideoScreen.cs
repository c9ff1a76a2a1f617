namespace Greenstack.Balance;

/// <summary>Receives the test network's videos in place of the game's screen.</summary>
internal sealed class VideoScreen : ITestAdScreens
{
    /// <summary>The last video that was started.</summary>
    public ITestVideo? Video { get; private set; }

    public void ShowVideo(ITestVideo video) => Video = video;

    public void ShowOfferwall(ITestOfferwall offerwall) => throw new NotSupportedException();
}
