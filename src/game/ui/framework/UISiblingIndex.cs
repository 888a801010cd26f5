/*
 * Each component compares its number with the one it last sorted by; at its start or on a change
 * it gathers its siblings by number into one shared list, whose places become their sibling
 * indexes.
 */
namespace Quorel;

/// <summary>
/// Orders the children of one parent by a number on each, from back to front; those with equal numbers keep their order.
/// </summary>
public sealed class UISiblingIndex : Component
{
    public int mSiblingIndex;

    private static readonly List<UISiblingIndex> sorted = [];

    private int mSiblingIndexPre;

    public void SortProcess()
    {
        if (Object.Parent is not { } parent) return;
        sorted.Clear();
        foreach (var child in parent.Children)
        {
            // One child without this component ends the sort before any place is written, so the
            // old order stays.
            if (child.Get<UISiblingIndex>() is not { } index)
            {
                SystemLog.OutputLogError(child.Name + ": Sibling Index が設定されていません.");
                return;
            }
            SortListBySiblingIndex(sorted, index);
        }
        for (int i = 0; i < sorted.Count; i++) sorted[i].Object.SiblingIndex = i;
    }

    public static void SortListBySiblingIndex(List<UISiblingIndex> list_ui_object, UISiblingIndex game_object)
    {
        // Passes only larger numbers from the end, so equal ones stay in order: 2 into 1, 2, 5
        // lands at place 2.
        int place = list_ui_object.Count;
        while (place > 0 && list_ui_object[place - 1].mSiblingIndex > game_object.mSiblingIndex) place--;
        list_ui_object.Insert(place, game_object);
    }

    protected override void OnStart()
    {
        mSiblingIndexPre = mSiblingIndex;
        SortProcess();
    }

    protected override void OnStep()
    {
        if (mSiblingIndex == mSiblingIndexPre) return;
        SortProcess();
        mSiblingIndexPre = mSiblingIndex;
    }
}
