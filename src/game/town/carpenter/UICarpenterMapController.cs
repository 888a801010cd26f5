using static Quorel.CTownProgressEnum;

namespace Quorel;

/// <summary>The map of the sites for villagers' houses. What can be done there is said by whoever opens it.</summary>
public sealed class UICarpenterMapController : UITownPictureController
{
    [Child("HomePoint")] private readonly SceneObject mTransformMapObjectParent = null!;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Shows every site. An action that isn't given can't be chosen.</summary>
    /// <param name="popup_func">For free sites.</param>
    /// <param name="building_func">For houses without works.</param>
    /// <param name="return_func">For the house that is about to move.</param>
    /// <param name="is_max">Houses that can't grow any more are marked and left alone.</param>
    /// <param name="popup_text">What stands on free sites.</param>
    /// <param name="selecting_anchor_id">Where the house stands that is about to move.</param>
    /// <returns>Whether anything can be chosen.</returns>
    public bool SetupMap(Action<int>? popup_func = null, Action<int>? building_func = null,
        Action<int>? return_func = null, bool is_max = false, string popup_text = "", int selecting_anchor_id = -1)
    {
        bool isPossible = false;
        foreach (var (site, point) in TakeSites(mTransformMapObjectParent, SetupBase()))
        {
            if (!Player.IsBuilding(site))
            {
                if (popup_func is null) continue;
                Make(point).ShowFree(popup_text, () => popup_func(site));
                isPossible = true;
                continue;
            }
            var house = MakeHouse(site, point, out bool isInWork);
            bool isGrown = is_max && CTownBuildingData.GetData(Player.GetBuildingParam(site).mBuildingId).mNextBuildingId < 0;
            if (isGrown) house.SetMax();
            if (site == selecting_anchor_id && return_func is not null) house.SetButtonReturnFunc(() => return_func(site));
            else if (building_func is not null && !isGrown && !isInWork) house.SetButtonBuildingFunc(() => building_func(site));
            else continue;
            isPossible = true;
        }
        return isPossible;
    }

    /// <summary>Shows all houses of the town; those in which nobody lives can be chosen.</summary>
    /// <returns>Whether there is one.</returns>
    public bool SetupMapSettle(Action<int> building_func)
    {
        SetupBase();
        bool isPossible = false;
        foreach (var (site, point) in TakeSites(mTransformMapObjectParent, TOWN_PROGRESS.MAX))
        {
            if (!Player.IsBuilding(site)) continue;
            var house = MakeHouse(site, point, out bool isInWork);
            if (isInWork || Player.GetBuildingParam(site).mCharacterSpeciesId >= 0) continue;
            house.SetButtonBuildingFunc(() => building_func(site));
            isPossible = true;
        }
        return isPossible;
    }

    private static UIButtonCarpenterMapController Make(SceneObject point) =>
        UIManager.MakeRow<UIButtonCarpenterMapController>(UIButtonCarpenterMapController.Template, point);

    private static UIButtonCarpenterMapController MakeHouse(int site, SceneObject point, out bool isInWork)
    {
        var record = Player.GetBuildingParam(site);
        var house = Make(point);
        house.ShowBuilding(record.StandingId);
        isInWork = record.mIsBuild;
        if (isInWork) house.SetWork(record.StandingLevel == 0, site);
        return house;
    }
}
