namespace Quorel;

/// <summary>The places for spirits on friend cards.</summary>
internal static class FriendSpirits
{
    /// <summary>Puts a spirit's icon into a place, or takes it away.</summary>
    /// <returns>The icon, which still has to learn about its spirit; none for an empty place.</returns>
    public static UIButtonSpiritIconController? Show(SceneObject place, int spirit_id)
    {
        if (spirit_id <= 0)
        {
            place.Find("UI_Button_SpiritIcon")?.Destroy();
            return null;
        }
        var icon = UIButtonSpiritIconController.In(place);
        icon.SetStatusEnable(false);
        return icon;
    }
}
