namespace Greenstack.Game;

/// <summary>Opens the screens of the test ad network. A real network has its own, and never calls this.</summary>
public sealed class TestAdScreens : ITestAdScreens
{
    public void ShowVideo(ITestVideo video) => PopupController.Required.Create<PopupTestVideo>().Play(video);

    public void ShowOfferwall(ITestOfferwall offerwall) =>
        PopupController.Required.Create<PopupTestOfferwall>().ShowTasks(offerwall);
}
