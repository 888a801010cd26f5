/*
 * Finds the tags in a text and reports those that are unknown, that lack a number or have one too
 * many, or that point to a missing row. The known words come from the rows of the authored tag
 * table, but whether a tag takes a number and which table it leads to is set in code, by
 * IsNumbered and targets. So a new tag may need a change in both places. ColumnCheck calls Run for
 * the text of each language.
 */
using System.Text.RegularExpressions;
using static Quorel.CMessageTextTagEnum;

namespace Quorel.Content;

/// <summary>
/// Checks the message tags in texts: "[word]", or "[word,number]" for those that name a thing. A tag that the game doesn't
/// know would stand in the message as it was written.
/// </summary>
internal sealed partial class TagCheck
{
    /// <summary>The tables in which numbers of tags are keys.</summary>
    private static readonly Dictionary<ID_MESSAGETEXT_TAG, Type> targets = new()
    {
        [ID_MESSAGETEXT_TAG.TAG_CHARACTER] = typeof(CCharacterData),
        [ID_MESSAGETEXT_TAG.TAG_ITEM] = typeof(CItemData),
        [ID_MESSAGETEXT_TAG.TAG_MAP] = typeof(CMapData),
        [ID_MESSAGETEXT_TAG.TAG_BUILDING] = typeof(CTownBuildingCategoryData),
        [ID_MESSAGETEXT_TAG.TAG_EGG] = typeof(CWorldLandData),
        [ID_MESSAGETEXT_TAG.TAG_LAND] = typeof(CWorldLandData),
        [ID_MESSAGETEXT_TAG.TAG_NAME_LOVELITY] = typeof(CCharacterLovelityData),
    };

    private readonly Dictionary<string, ID_MESSAGETEXT_TAG> words = [];
    /// <summary>
    /// The same sets that TableCheck fills before it makes this object. Run expects one for each
    /// table in targets that a tag leads to.
    /// </summary>
    private readonly Dictionary<Type, HashSet<int>> keys;

    public TagCheck(IEnumerable<AuthoredTable> tables, Dictionary<Type, HashSet<int>> keys)
    {
        this.keys = keys;
        // The tag table must be among the tables, or First throws. While it has no rows, each tag
        // in a text counts as unknown.
        foreach (var row in tables.First(t => t.Store.Record == typeof(SMessageTextTagEnum)).Rows)
        {
            var tag = (SMessageTextTagEnum)row.Records[0];
            // Of two rows with the same word the later one counts.
            words[tag.mSearchWord ?? ""] = (ID_MESSAGETEXT_TAG)tag.mID_MESSAGETEXT_TAG;
        }
    }

    public void Run(int line, AuthoredTable table, TableField field, string? text)
    {
        if (text is null || !text.Contains('[')) return;
        foreach (Match match in Tags().Matches(text))
        {
            // A tag gets one report at most, as each test builds on the one before. Where
            // IsNumbered gives null the second test is passed over, but a number that is there is
            // still looked up.
            var number = match.Groups["number"];
            if (!words.TryGetValue(match.Groups["word"].Value, out var tag))
            {
                table.Fault(line, field.Name, $"the game knows no tag {match.Value}");
            }
            else if (IsNumbered(tag) is { } isNumbered && isNumbered != number.Success)
            {
                table.Fault(line, field.Name, $"{match.Value} {(isNumbered ? "needs a" : "takes no")} number");
            }
            else if (number.Success && targets.TryGetValue(tag, out var target) && !keys[target].Contains(int.Parse(number.Value)))
            {
                table.Lack(line, field.Name, $"{match.Value} leads nowhere: {target.Name} has no such row");
            }
        }
    }

    /// <summary>Whether the tag comes with a number; null where it may do without.</summary>
    private static bool? IsNumbered(ID_MESSAGETEXT_TAG tag) => tag switch
    {
        ID_MESSAGETEXT_TAG.TAG_EGG or ID_MESSAGETEXT_TAG.TAG_LAND => null,
        >= ID_MESSAGETEXT_TAG.TAG_CHARACTER and <= ID_MESSAGETEXT_TAG.TAG_BUILDING => true,
        >= ID_MESSAGETEXT_TAG.TAG_EVENT_TARGET_ITEM and <= ID_MESSAGETEXT_TAG.TAG_QUEST_REWARD_NUM => true,
        _ => tag == ID_MESSAGETEXT_TAG.TAG_NAME_LOVELITY,
    };

    /// <summary>
    /// "[word,12]" gives the word and 12. In "[word,x]" the number fails to match and ",x" is
    /// swallowed by the rest, so the tag counts as one without a number. The last bracket is
    /// optional, so that a tag without an end is found too.
    /// </summary>
    [GeneratedRegex(@"\[(?<word>[^\],]*)(,(?<number>\d+))?[^\]]*\]?")]
    private static partial Regex Tags();
}
