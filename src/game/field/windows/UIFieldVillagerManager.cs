/*
 * Passes calls on to the two villagers of a stage by their index, 0 or 1. SetFieldVillager decides
 * which places are in use; the balloons then time and close themselves in
 * UIFieldVillagerController.
 */
namespace Quorel;

/// <summary>The two villagers who came along to a stage, with what they say and hand over.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_Villager")]
public sealed class UIFieldVillagerManager : UIWindowController
{
    [Child("Villager_", Count = 2)] private readonly UIFieldVillagerController[] mListVillagerController = null!;

    /// <param name="array_character_id">Below 1 for an empty place.</param>
    public void SetFieldVillager(int[] array_character_id)
    {
        // The loop follows the places, not the ids, so the array needs at least two entries. For
        // example, [12, 0] shows villager 12 in the first place and hides the second.
        for (int i = 0; i < mListVillagerController.Length; i++)
        {
            bool isThere = array_character_id[i] > 0;
            mListVillagerController[i].Object.IsActive = isThere;
            if (isThere) mListVillagerController[i].SetFieldVillager(array_character_id[i]);
        }
    }

    public void OpenTalk(int index, string message)
    {
        mListVillagerController[index].SetOpenTalk();
        mListVillagerController[index].SetTextTalk(message);
    }

    public void OpenItem(int index, string message, int item_id)
    {
        mListVillagerController[index].SetOpenItem();
        mListVillagerController[index].SetTextItem(message);
        mListVillagerController[index].SetItemCategoryIcon(item_id);
    }

    /// <summary>
    /// Ends a balloon early, without waiting for its time or its closing motion.
    /// </summary>
    public void SetMessageOff(int index) => mListVillagerController[index].SetMessageOff();
}
