/*
 * Fills one panel from the player's record of a site, in one of three states: free, with a house
 * but nobody in it, or inhabited. The windows for a touched house, for a move and for the
 * catalogue embed it and call Show with a site id.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>What stands on a site, and who lives there.</summary>
[Template(DefineResource.PATH_PREFAB_UI_MYTOWN + "Parts/site")]
[Child("Sign/Text_Title", Text = CARPENTER_RELOCATE_TEXT_01)]
public sealed class UICarpenterSiteController : UIWindowController
{
    [Child("Icon_Home")] private readonly Image mImageIconBuilding = null!;
    [Child("Text_HomeTitle", Text = CARPENTER_EXTEND_TEXT_01)] private readonly Text mTextBuildingNameTitle = null!;
    [Child("Text_HomeName")] private readonly Text mTextBuildingName = null!;
    [Child("Text_CharacterTitle", Text = CARPENTER_EXTEND_TEXT_02)] private readonly Text mTextCharacterSpeciesNameTitle = null!;
    [Child("Text_CharacterName")] private readonly Text mTextCharacterSpeciesName = null!;
    [Child("Sign")] private readonly SceneObject mObjectVacantSign = null!;

    /// <summary>
    /// Show only switches this title on and off, so a wording set once stays for later sites.
    /// </summary>
    public void SetResidentTitle(CCommonUiText.COMMON_UI_TEXT title) =>
        mTextCharacterSpeciesNameTitle.Value = UIManager.GetCommonUIText(title);

    public void Show(int anchor_id)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var site = player.GetBuildingParam(anchor_id);
        bool isBuilt = player.IsBuilding(anchor_id);
        mObjectVacantSign.IsActive = !isBuilt;
        mImageIconBuilding.Object.IsActive = isBuilt;
        if (isBuilt) mImageIconBuilding.ShowBuilding(site.mBuildingId);
        mTextBuildingNameTitle.Enabled = isBuilt;
        mTextBuildingName.Value = isBuilt ? Names.TownBuilding(site.mBuildingId) ?? "" : "";
        // Species ids count from 0, so 0 is an inhabitant and a negative id means nobody; the
        // house has to stand, too, whatever the record of a free site holds.
        bool isInhabited = isBuilt && site.mCharacterSpeciesId >= 0;
        mTextCharacterSpeciesNameTitle.Enabled = isInhabited;
        mTextCharacterSpeciesName.Value = isInhabited ? Names.Species(site.mCharacterSpeciesId) ?? "" : "";
    }
}
