namespace Greenstack.Game;

public sealed class PopupMapAdsList
{
    private readonly Widget view = new();

    public Widget BuildView() => view;

    public void Refresh() => view.Active = true;
}
