namespace Quorel;

/// <summary>
/// The game appears in chapters, apart for each language. Rows of master data name theirs; what belongs to a chapter that
/// isn't out is treated as if it weren't there.
/// </summary>
public static class Chapter
{
    public static bool IsOpen(int chapter_jp, int chapter_en) =>
        (GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.JP ? chapter_jp : chapter_en) is 0 or 1;

    /// <summary>Whether a land belongs to a chapter that is out.</summary>
    public static bool HasLand(int land_id)
    {
        var land = CWorldLandData.GetData(land_id);
        return IsOpen(land.mChapterId, land.mChapterIdEn);
    }

    /// <summary>Whether a quest belongs to a chapter that is out.</summary>
    public static bool HasQuest(int quest_id)
    {
        var quest = CQuestData.GetData(quest_id);
        return IsOpen(quest.mChapterId, quest.mChapterIdEn);
    }
}
