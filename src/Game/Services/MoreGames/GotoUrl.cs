namespace Latchlight;

/// <summary>Where a window shows the picture of another game. A tap leads to its page in the shop.</summary>
public sealed class GotoUrl : InterfaceButton
{
    const int LeastId = 6; // letters

    string id = "";

    public GotoUrl() => onClick = gotoUrl;

    /// <summary>The place, as the reports call it: its drawing says it.</summary>
    string type => Says("type")!;

    /// <summary>The picture is of this game now, which counts as shown.</summary>
    public void setId(string id)
    {
        this.id = id;
        JsonManagerEvent.instance.adShow(id, type);
    }

    void gotoUrl()
    {
        if (id.Length < LeastId) return;
        JsonManagerEvent.instance.adClick(id, type);
        Outside.instance.OpenShop(id);
        if (type == DataType.adShowShop) AsyncImageDownload.instance.UpdateShopListIndex(id);
        else AsyncImageDownload.instance.DelClickList(id);
    }
}
