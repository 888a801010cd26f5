using static Quorel.CTownBuildingCategoryData;
using static Quorel.CTownProgressEnum;

namespace Quorel;

/// <summary>A map of the town. Its sides are drawn on it once the ogre has let go of them.</summary>
public abstract class UITownPictureController : UIWindowController
{
    [Child("Base/Sprite_Map/Sprite_Map_R")] private readonly SceneObject mObjectMapR = null!;
    [Child("Base/Sprite_Map/Sprite_Map_L")] private readonly SceneObject mObjectMapL = null!;

    /// <summary>Draws the map as large as the town is.</summary>
    protected TOWN_PROGRESS SetupBase()
    {
        bool isWhole = Milestone.IsReached(CQuestEventDefine.QUEST_EVENT_ENUM.OGRE_DEAD);
        mObjectMapR.IsActive = mObjectMapL.IsActive = isWhole;
        return isWhole ? TOWN_PROGRESS.TOWN_PROGRESS_03 : TOWN_PROGRESS.TOWN_PROGRESS_01;
    }

    /// <summary>Clears all points of a map and finds those of the sites for villagers' houses.</summary>
    /// <param name="points">What the points lie below; each is named as its site's row says.</param>
    /// <param name="progress">Sites that need more than this are left out.</param>
    protected static List<(int Site, SceneObject Point)> TakeSites(SceneObject points, TOWN_PROGRESS progress)
    {
        foreach (var point in points.Children) point.Clear();
        var sites = new List<(int, SceneObject)>();
        foreach (var site in CTownBuildingAnchorData.mTownBuildingAnchorDataStructDic.Values)
        {
            if (site.mBuildingCategory != (int)BUILDING_CATEGORY.VILLAGER || site.mNeedTownProgress > (int)progress) continue;
            string? name = CTownBuildingAnchorResourceData.GetData(site.mBuildingAnchorResourceId).mUIAnchorName;
            if (!string.IsNullOrEmpty(name) && points.Find(name) is { } point) sites.Add((site.mBUILDING_ANCHOR_ID, point));
        }
        return sites;
    }
}
