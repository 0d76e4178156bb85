namespace Latchlight;

/// <summary>A place in a window for the picture of another game. A tap opens that game's page in the shop.</summary>
public sealed class GotoUrl : InterfaceButton
{
    const int LeastId = 6; // letters

    string id = "";

    public GotoUrl() => onClick = gotoUrl;

    /// <summary>The name of this place in the reports. It comes from the drawing.</summary>
    string type => Says("type")!;

    /// <summary>Sets the game that is shown here, and counts it as shown.</summary>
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
