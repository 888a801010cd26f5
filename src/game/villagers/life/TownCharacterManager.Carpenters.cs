using static Quorel.PlayerDwarfParameter;

namespace Quorel;

/// <summary>The carpenters, who are in the town unless they are at work on a building.</summary>
public sealed partial class TownCharacterManager
{
    /// <summary>The carpenter's workshop has this level now: one more may have come.</summary>
    public void ChangeDwarfInfomation(int carpenter_building_level)
    {
        mPlayerData.CheckEmptyDwarf(carpenter_building_level);
        SetupWorkingDwarf();
    }

    /// <summary>A building stands: those who built it come back, and everybody near looks.</summary>
    public void ResumptionDwarf(int resumption_building_anchor_id)
    {
        foreach (var dwarf in mPlayerData.GetDwarfParam())
        {
            if (dwarf.mAnchorId != resumption_building_anchor_id || dwarf.mDwarfState != DWARF_STATE.WORK) continue;
            if (!mDictionaryCharacter.TryGetValue(dwarf.mCharacterId, out var character)) continue;
            SetActiveCharacter(dwarf.mCharacterId, true);
            character.InitializePosition();
        }
        if (SiteOf(resumption_building_anchor_id) is { } site) SetStateSurprise(resumption_building_anchor_id, site.Position);
    }

    /// <summary>Asks for those who have come since the town's people were chosen.</summary>
    private void LoadWorkingDwarf()
    {
        foreach (var dwarf in mPlayerData.GetDwarfParam())
        {
            if (dwarf.mDwarfState == DWARF_STATE.EMPTY || mCharacterSetAnchor.ContainsKey(dwarf.mCharacterId)) continue;
            if (mPlayerData.GetLocateParam(dwarf.mCharacterId).mLocateNo >= 0) LoadCharacterAction(dwarf.mCharacterId);
        }
    }

    /// <summary>Hides who is at work and places who is here and has no figure yet.</summary>
    private void SetupWorkingDwarf()
    {
        // The workshop may be built before the town's people are.
        if (mGroups.Length == 0) return;
        foreach (var dwarf in mPlayerData.GetDwarfParam())
        {
            bool isHere = mDictionaryCharacter.TryGetValue(dwarf.mCharacterId, out var character);
            if (dwarf.mDwarfState == DWARF_STATE.WORK)
            {
                if (character is null) continue;
                character.mIsInitializedAfterActive = false;
                character.ActiveMesh(false);
            }
            else if (!isHere && dwarf.mDwarfState != DWARF_STATE.EMPTY)
            {
                int place = mPlayerData.GetLocateParam(dwarf.mCharacterId).mLocateNo;
                if (place < 0) continue;
                var row = LocateOf(dwarf.mCharacterId, place);
                AddCharacter(dwarf.mCharacterId, row, row.mSetCharacterAnchor, row.mMoveType, is_settle: false);
            }
        }
    }
}
