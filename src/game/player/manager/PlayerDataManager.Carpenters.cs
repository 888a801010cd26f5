using static Quorel.PlayerDwarfParameter;

namespace Quorel;

/// <content>The ten carpenters, who wait, are sent to a site, work there and come back.</content>
public sealed partial class PlayerDataManager
{
    private const int FIRST_DWARF_ID = 1001;

    public PlayerDwarfParameter[] GetDwarfParam() => mPlayerData.mDwarfParam;

    /// <summary>How many carpenters there are.</summary>
    public int GetDwarfNum() => mPlayerData.mDwarfParam.Length - CountDwarf(DWARF_STATE.EMPTY);

    /// <summary>How many of them have nothing to do.</summary>
    public int GetCanUseDwarf() => CountDwarf(DWARF_STATE.WAIT);

    /// <summary>Names those who may come.</summary>
    /// <param name="level">The carpenter's level, which doesn't matter here.</param>
    public void AddDictionaryDwarf(int level)
    {
        var dwarfs = mPlayerData.mDwarfParam;
        for (int i = 0; i < dwarfs.Length; i++)
        {
            if (dwarfs[i].mDwarfState == DWARF_STATE.EMPTY) dwarfs[i].mCharacterId = FIRST_DWARF_ID + i;
        }
    }

    /// <summary>Lets them come: one for each level of the carpenter's house.</summary>
    public void CheckEmptyDwarf(int level)
    {
        var dwarfs = mPlayerData.mDwarfParam;
        for (int i = 0; i < Math.Min(level, dwarfs.Length); i++)
        {
            if (dwarfs[i].mDwarfState == DWARF_STATE.EMPTY) dwarfs[i].mDwarfState = DWARF_STATE.WAIT;
        }
    }

    /// <summary>Sends some to a site, or as many as wait.</summary>
    public void WorkDictionaryDwarf(int building_anchor_id, int count)
    {
        foreach (ref var dwarf in mPlayerData.mDwarfParam.AsSpan())
        {
            if (count <= 0) return;
            if (dwarf.mDwarfState != DWARF_STATE.WAIT) continue;
            dwarf.mDwarfState = DWARF_STATE.EVENT_WAIT;
            dwarf.mAnchorId = building_anchor_id;
            count--;
        }
    }

    /// <summary>Lets all begin who were sent to a site.</summary>
    public void EndDawrfEventWait()
    {
        foreach (ref var dwarf in mPlayerData.mDwarfParam.AsSpan())
        {
            if (dwarf.mDwarfState == DWARF_STATE.EVENT_WAIT) dwarf.mDwarfState = DWARF_STATE.WORK;
        }
    }

    /// <summary>Calls them back from a finished building.</summary>
    public void EndDictionaryDwarf(int building_anchor_id)
    {
        foreach (ref var dwarf in mPlayerData.mDwarfParam.AsSpan())
        {
            // One whose first scene was never seen to its end has worked, too.
            if (dwarf.mDwarfState is DWARF_STATE.EMPTY or DWARF_STATE.WAIT || dwarf.mAnchorId != building_anchor_id) continue;
            dwarf.mDwarfState = DWARF_STATE.WAIT;
            dwarf.mAnchorId = -1;
        }
    }

    private int CountDwarf(DWARF_STATE state)
    {
        int num = 0;
        foreach (var dwarf in mPlayerData.mDwarfParam)
        {
            if (dwarf.mDwarfState == state) num++;
        }
        return num;
    }
}
