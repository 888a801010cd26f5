namespace Quorel;

/// <summary>Places the characters who stand in the town, in a villager's house or in a friend's home, and leads them.</summary>
public sealed partial class TownCharacterManager
{
    /// <summary>The next visit to the town finds other people there.</summary>
    public static bool mIsChangeVillager;

    /// <summary>The town's progress, a value of <see cref="CTownProgressEnum.TOWN_PROGRESS"/>.</summary>
    public delegate int GetTownProgressDelegate();

    public delegate bool CheckBuildingActiveDelegate(int building_anchor_id);

    public static void ClearHomeInfoRecheck() { }

    public void LoadResource(GetTownProgressDelegate get_town_progress_delegate) { }

    public void Initialize(SceneObject ground_transform, CheckBuildingActiveDelegate check_building_active_delegate) { }

    public void Update() { }

    public void ChangeDwarfInfomation(int carpenter_building_level) { }

    public void ResumptionDwarf(int resumption_building_anchor_id) { }

    public void SetActiveAllCharacter(bool b) { }

    public void StopCharacterEmotion() { }

    public void ReStartCharacterEmotion() { }

    public void ResetEventWaitCharacter() { }

    public SceneObject? GetAnchorSceneObject(int character_id) => null;
}
