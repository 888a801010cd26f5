using static Quorel.CAddStatusData;

namespace Quorel;

/// <summary>A row of icons for what the player is under: first the gifts of his spirits' link, then the other statuses.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_Status")]
public sealed class UIFieldStatusController : UIWindowController
{
    private const int IconMax = 10;

    /// <summary>The states of the animator show as many places as their number tells.</summary>
    private static readonly string[] states =
        [.. Enumerable.Range(0, IconMax + 1).Select(static count => $"UI_Field_Status_Controller_{count:000}")];

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Status/Status_0", Count = IconMax)] private readonly Image[] mListImageIconAddStatus = null!;

    public override void Initialize()
    {
        base.Initialize();
        mAnimator.Play(states[0]);
    }

    public void SetStatus(
        List<FieldPlayerAddStatusLinkParameter> list_add_status_link, List<FieldCharacterAddStatusParameter> list_add_status)
    {
        mAnimator.Play(states[Math.Min(list_add_status_link.Count + list_add_status.Count, IconMax)]);
        int place = 0;
        foreach (var link in list_add_status_link)
        {
            Show(ref place, CAddStatusLinkData.GetData((int)link.mAddStatusLink).mIconAtlasName);
        }
        foreach (var status in list_add_status)
        {
            // What the weapon is dipped in is seen on the weapon.
            if (status.mAddStatus is >= ADD_STATUS.FIRE_WEAPON and <= ADD_STATUS.DARK_WEAPON) continue;
            Show(ref place, CAddStatusData.GetData((int)status.mAddStatus).mIconAtlasName);
        }
        while (place < IconMax) Show(ref place, CAddStatusData.GetData((int)ADD_STATUS.NORMAL).mIconAtlasName);
    }

    private void Show(ref int place, string? icon)
    {
        if (place < IconMax) mListImageIconAddStatus[place++].Show(UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(icon));
    }
}
