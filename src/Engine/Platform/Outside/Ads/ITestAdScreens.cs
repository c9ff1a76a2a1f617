namespace Greenstack.Engine;

/// <summary>Lends the game's screens to an ad network that has none of its own.</summary>
public interface ITestAdScreens
{
    void ShowVideo(ITestVideo video);

    void ShowOfferwall(ITestOfferwall offerwall);
}
