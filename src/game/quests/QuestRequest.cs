/*
 * Turns one step of a quest into a sentence by choosing a template from the step's trigger and
 * targets and filling its holes with names. The constructor does all the work and the struct only
 * keeps the results. PlaceOf and BuildingOf supply the names of maps and buildings, and return
 * null where they have none, which steers the choice of template. In the step's data -1 means that
 * a target is not set.
 */
using System.Globalization;
using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>What a step of a quest asks for, as a sentence, and how much of it is done.</summary>
public readonly struct QuestRequest
{
    /// <summary>
    /// The caller supplies monsterCount, while the count of items is read from the player's data at
    /// the moment of construction.
    /// </summary>
    public QuestRequest(in CQuestEventData.SQuestEventData step, int monsterCount)
    {
        // A step with a text of its own uses it unchanged. IsCounted and Count then keep their
        // defaults, false and 0, whatever targets the step has.
        if (step.mRequestText != -1)
        {
            Sentence = CQuestOrderUIText.GetData(step.mRequestText).mQuestOrderUIText ?? "";
            return;
        }
        string? person = step.mTargetCharacter == -1 ? null : UIManager.ConvertTagText(Names.Character(step.mTargetCharacter));
        string? place = PlaceOf(step.mTargetMap), building = BuildingOf(step.mTargetBuildingCategory);
        // A monster takes precedence: if both targets are set, the item is ignored in the sentence
        // and in the count.
        bool isMonster = step.mTargetMonster != -1, isItem = !isMonster && step.mTargetItem != -1;
        string? thing = isMonster ? Names.Monsters(step.mTargetMonster, step.mTargetNum)
            : isItem ? Names.ItemForms(step.mTargetItem).InSentence(step.mTargetNum) : null;
        string? count = step.mTargetNum == -1 ? null : step.mTargetNum.ToString(CultureInfo.InvariantCulture);

        // The first matching arm wins, so a place goes before a building, and a talk with a place
        // and a thing leaves out the person. A talk with neither monster nor item falls to
        // template 0, which drops the place. The order of a, b and c belongs to each template:
        // three monsters without a place give template 4 with thing, "3", person, but an item
        // gives template 1 with person, thing, count.
        var (template, a, b, c) = ((EVENT_TRIGGER)step.mEventTrigger, place, isMonster, isItem) switch
        {
            (EVENT_TRIGGER.TRIG_MAPIN, not null, _, _) => (2, place, null, null),
            (EVENT_TRIGGER.TRIG_MAPIN, _, _, _) when building is not null => (2, building, null, null),
            (EVENT_TRIGGER.TRIG_MAPOUT, not null, _, _) => (3, place, null, null),
            (EVENT_TRIGGER.TRIG_MAPOUT, _, _, _) when building is not null => (8, building, null, null),
            (EVENT_TRIGGER.TRIG_TALK, not null, true, _) => (5, place, thing, count),
            (EVENT_TRIGGER.TRIG_TALK, not null, _, true) => (7, place, thing, count),
            (EVENT_TRIGGER.TRIG_TALK, _, true, _) => (4, thing, count, person),
            (EVENT_TRIGGER.TRIG_TALK, _, _, true) => (1, person, thing, count),
            (EVENT_TRIGGER.TRIG_TALK, _, _, _) => (0, person, null, null),
            _ => (-1, (string?)null, (string?)null, (string?)null),
        };
        // Replace with null removes the hole, so a missing name or count leaves no "[1]" in the
        // sentence. Template -1, for a trigger or target without an arm, gives an empty sentence.
        Sentence = template < 0 ? ""
            : (CQuestOrderUIText.GetData(template).mQuestOrderUIText ?? "").Replace("[0]", a).Replace("[1]", b).Replace("[2]", c);
        // Only talks are counted; Count is still filled for other triggers that have a monster or
        // an item.
        IsCounted = step.mEventTrigger == (int)EVENT_TRIGGER.TRIG_TALK && (isMonster || isItem);
        Count = isMonster ? monsterCount : isItem ? PlayerManager.GetPlayerDataManager()!.GetItemParamById(step.mTargetItem).mCount : 0;
    }

    public string Sentence { get; }

    /// <summary>Whether the step asks for a number of something.</summary>
    public bool IsCounted { get; }

    /// <summary>How many there are.</summary>
    public int Count { get; }

    private static string? PlaceOf(int id)
    {
        if (id == -1) return null;
        var map = CMapData.GetData(id);
        switch ((CMapCategoryData.MAP_CATEGORY)map.mCategory)
        {
            case CMapCategoryData.MAP_CATEGORY.MAP_FIELD:
                // A field is named by land, field and difficulty, found by going from map to
                // stage, from stage to field and from field to land. Unlike the places below, it
                // keeps its capitals.
                var stage = CFieldStageData.GetData(map.mFieldStageId);
                int land = CFieldData.GetData(stage.mParentFieldId).mParentLandId;
                int difficulty = CFieldStageDifficultyData.GetData(stage.mDifficulty).mNameId;
                return $"{Names.Land(land)} {Names.Field(stage.mParentFieldId)} "
                    + CFieldStageDifficultyNameText.GetData(difficulty).mDifficultyName;
            case CMapCategoryData.MAP_CATEGORY.MAP_TOWN or CMapCategoryData.MAP_CATEGORY.MAP_FARM
                or CMapCategoryData.MAP_CATEGORY.MAP_MINE or CMapCategoryData.MAP_CATEGORY.MAP_HOKORA:
                return Names.Map(id)?.ToLowerInvariant();
            default:
                return null;
        }
    }

    private static string? BuildingOf(int category)
    {
        // Building categories and town areas are separate enums with differing names, such as SHOP
        // for ITEM and PAINT for COLOR, so they are paired by hand. A category without an arm
        // gives null, and the sentence then has no building.
        CTownData.TOWN_AREA? area = (CTownBuildingCategoryData.BUILDING_CATEGORY)category switch
        {
            CTownBuildingCategoryData.BUILDING_CATEGORY.MYHOME => CTownData.TOWN_AREA.HOME,
            CTownBuildingCategoryData.BUILDING_CATEGORY.CARPENTER => CTownData.TOWN_AREA.CARPENTER,
            CTownBuildingCategoryData.BUILDING_CATEGORY.FURNITURE => CTownData.TOWN_AREA.FURNITURE,
            CTownBuildingCategoryData.BUILDING_CATEGORY.SHOP => CTownData.TOWN_AREA.ITEM,
            CTownBuildingCategoryData.BUILDING_CATEGORY.HOKORA => CTownData.TOWN_AREA.HOKORA,
            CTownBuildingCategoryData.BUILDING_CATEGORY.MINE => CTownData.TOWN_AREA.MINE,
            CTownBuildingCategoryData.BUILDING_CATEGORY.FARM => CTownData.TOWN_AREA.FARM,
            CTownBuildingCategoryData.BUILDING_CATEGORY.LOTTERY => CTownData.TOWN_AREA.LOTTERY,
            CTownBuildingCategoryData.BUILDING_CATEGORY.PAINT => CTownData.TOWN_AREA.COLOR,
            _ => null,
        };
        return area is { } known ? Names.TownArea((int)known)?.ToLowerInvariant() : null;
    }
}
