/*
 * Keeps one IconSet, or for spirits five, behind each UI_ATLAS kind and moves it through asking,
 * setting up and giving back. SetsOf turns a kind into its sets, and LoadStart, Setup and
 * Release(kind) loop over them, so one kind may hold several sets. Call LoadStart first, Setup
 * once the pictures are there, and Release at the end. The parameterless Release does the last
 * step for the kinds of a scene, and the Spirit methods handle a single element.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// The small pictures of the interface. Scenes ask for the kinds that they need, set them up when they are there and give them
/// back at their end; windows then take icons by the numbers of the things that they show.
/// </summary>
public sealed partial class UIAtlasManager
{
    private const string ItemMaterial = "UI_Icon_Item_Atlas_01";
    private const string MonsterMaterial = "UI_Icon_Monster_Atlas_01";
    /// <summary>
    /// Serves twice: as the material of the furniture atlases and as the start of their names in
    /// FindFurnitureAtlases.
    /// </summary>
    private const string FurnitureMaterial = "UI_Icon_Furniture_Atlas";
    private const string SkinMaterial = "UI_FriendCardSkin_Atlas_01";

    /// <summary>
    /// Endings of the atlas names: "001" becomes UI_Icon_Item_Atlas_001. All of these atlases share
    /// the one ItemMaterial, so a new atlas needs only its ending here.
    /// </summary>
    private static readonly string[] itemAtlases =
        ["001", "002", "003", "101", "102", "103", "201", "202", "301", "302", "401", "501", "601", "602", "603", "604"];

    private readonly IconSet common = new(RESOURCE_CATEGORY.COMMON, new IconSet.Source("UI_Common_Atlas")) { KeepsMaterials = true };
    private readonly IconSet character = new(RESOURCE_CATEGORY.TEMP_RELEASE, new IconSet.Source("UI_Icon_Character_Atlas_01"));
    private readonly IconSet item = new(RESOURCE_CATEGORY.COMMON,
        Array.ConvertAll(itemAtlases, static n => new IconSet.Source("UI_Icon_Item_Atlas_" + n, ItemMaterial, HasMask: true)));
    private readonly IconSet monster = new(RESOURCE_CATEGORY.TEMP_RELEASE,
        new("UI_Icon_Monster_Atlas_01", MonsterMaterial, HasMask: true),
        new("UI_Icon_Monster_Atlas_02", MonsterMaterial, HasMask: true),
        new("UI_Icon_MonsterBoss_Atlas_01", MonsterMaterial, HasMask: true),
        new("UI_Icon_Monster_Face_Atlas"));
    private readonly IconSet recipe = new(RESOURCE_CATEGORY.TEMP_RELEASE, new IconSet.Source("UI_Icon_Recipe_Atlas"));
    /// <summary>
    /// Starts without sources, because the atlas names depend on the furniture data; LoadStart
    /// fills them in.
    /// </summary>
    private readonly IconSet furniture = new(RESOURCE_CATEGORY.COMMON);
    private readonly IconSet areaMap = new(RESOURCE_CATEGORY.TEMP_RELEASE, new IconSet.Source("UI_Worldmap_Atlas"));
    private readonly IconSet areaMapObject = new(RESOURCE_CATEGORY.TEMP_RELEASE, new IconSet.Source("UI_Worldmap_Obj_Atlas"));
    private readonly IconSet fieldCategory = new(RESOURCE_CATEGORY.COMMON, new IconSet.Source("UI_Icon_Fieldcategory_Atlas"));
    private readonly IconSet cardParts = new(RESOURCE_CATEGORY.TEMP_RELEASE,
        new("UI_CardParts_Atlas_01", HasMask: true), new("UI_CardParts_Atlas_02", HasMask: true));
    private readonly IconSet friendSkin = new(RESOURCE_CATEGORY.TEMP_RELEASE,
        new("UI_FriendCardSkin_Atlas_01"), new("UI_FriendCardSkin_Atlas_02", SkinMaterial));
    private readonly IconSet etc = new(RESOURCE_CATEGORY.COMMON, new IconSet.Source("UI_Icon_Etc_Atlas"));

    /// <summary>The spirits' icons by element, fire first.</summary>
    private readonly IconSet[] spirits = Array.ConvertAll(["Fire", "Water", "Wind", "Light", "Dark"],
        static element => new IconSet(RESOURCE_CATEGORY.TEMP_RELEASE, new IconSet.Source($"UI_Icon_Spirit_{element}_Atlas_01")));

    /// <summary>Asks for a kind of pictures.</summary>
    public void LoadStart(UI_ATLAS atlas_define)
    {
        // Must come before the loop, since the set can only ask for the sources it has by then.
        if (atlas_define == UI_ATLAS.ICON_FURNITURE) FindFurnitureAtlases();
        foreach (var set in SetsOf(atlas_define, "読み込みアトラスの指定が不正です.")) set.LoadStart();
    }

    /// <summary>Makes a kind of pictures ready for use, once everything asked for is there.</summary>
    public void Setup(UI_ATLAS atlas_define)
    {
        foreach (var set in SetsOf(atlas_define, "セットアップするアトラスの指定が不正です.")) set.Setup();
    }

    /// <summary>Gives back a kind of pictures.</summary>
    public void Release(UI_ATLAS atlas_define)
    {
        // Spirits can be loaded one element at a time, so some of the five sets may never have
        // been set up; those are skipped. Sets of other kinds are released without that check.
        bool isSpirit = atlas_define == UI_ATLAS.ICON_SPIRIT;
        var sets = SetsOf(atlas_define, "読み込みアトラスの指定が不正です.");
        foreach (var set in sets)
        {
            if (!isSpirit || set.IsSetUp) set.Release();
        }
        // Runs once after all sets of the kind are given back, and not at all for an unknown kind,
        // whose array is empty.
        if (sets.Length > 0) ResourceLoader.ReleaseUnusedAssets();
    }

    /// <summary>Gives back all kinds that belong to one scene.</summary>
    public void Release()
    {
        // These are exactly the kinds whose sets use TEMP_RELEASE. Those under COMMON, such as
        // items and furniture, stay until Release(kind) is called for them.
        ReadOnlySpan<UI_ATLAS> ofScenes =
        [
            UI_ATLAS.ICON_CHARACTER, UI_ATLAS.ICON_SPIRIT, UI_ATLAS.ICON_MONSTER, UI_ATLAS.ICON_RECIPE, UI_ATLAS.ICON_AREA_MAP,
            UI_ATLAS.ICON_AREA_MAP_OBJ, UI_ATLAS.CARD_PARTS, UI_ATLAS.FRIEND_CARD_SKIN,
        ];
        foreach (var kind in ofScenes)
        {
            if (SetsOf(kind, "")[0].IsSetUp) Release(kind);
        }
    }

    /// <summary>
    /// Asks for one element and leaves the other four alone. An element outside FIRE to DARK is
    /// passed over without a log entry, here and in the two methods below.
    /// </summary>
    public void LoadStartSpirit(CElementData.ELEMENT element) => SpiritsOf(element)?.LoadStart();

    public void SetupSpirit(CElementData.ELEMENT element) => SpiritsOf(element)?.Setup();

    public void ReleaseSpirit(CElementData.ELEMENT element) => SpiritsOf(element)?.Release();

    /// <summary>
    /// Relies on FIRE being 1 and on the enum running in the order of the spirits array: FIRE takes
    /// index 0, the fifth element, DARK, index 4.
    /// </summary>
    private IconSet? SpiritsOf(CElementData.ELEMENT element) =>
        element is >= CElementData.ELEMENT.FIRE and <= CElementData.ELEMENT.DARK ? spirits[(int)element - 1] : null;

    private IconSet[] SetsOf(UI_ATLAS kind, string complaint)
    {
        switch (kind)
        {
            case UI_ATLAS.COMMON: return [common];
            case UI_ATLAS.ICON_CHARACTER: return [character];
            case UI_ATLAS.ICON_SPIRIT: return spirits;
            case UI_ATLAS.ICON_ITEM: return [item];
            case UI_ATLAS.ICON_MONSTER: return [monster];
            case UI_ATLAS.ICON_RECIPE: return [recipe];
            case UI_ATLAS.ICON_FURNITURE: return [furniture];
            case UI_ATLAS.ICON_AREA_MAP: return [areaMap];
            case UI_ATLAS.ICON_AREA_MAP_OBJ: return [areaMapObject];
            case UI_ATLAS.ICON_FIELD_CATEGORY: return [fieldCategory];
            case UI_ATLAS.CARD_PARTS: return [cardParts];
            case UI_ATLAS.FRIEND_CARD_SKIN: return [friendSkin];
            case UI_ATLAS.ICON_ETC: return [etc];
        }
        // An unknown kind is logged with the caller's words; the empty array then makes the
        // caller's loop do nothing.
        SystemLog.OutputLogError(complaint);
        return [];
    }

    /// <summary>A hundred pieces of furniture share an atlas, by their numbers.</summary>
    private void FindFurnitureAtlases()
    {
        // Without furniture data the sources stay as they were, which is none at first, so the
        // data has to be set up before LoadStart.
        if (!CLayoutObjectData.IsSetupEnd()) return;
        // The name takes the number without its last two digits: 100205 gives 100205 / 100000 = 1
        // and 205 / 100 = 2, so UI_Icon_Furniture_Atlas_01_002. 100200 to 100299 all give that
        // name, and Distinct keeps it once. Numbers of zero or less have no atlas.
        furniture.Sources = CLayoutObjectData.mLayoutObjectDataStructDic.Keys
            .Where(static id => id > 0)
            .Select(static id => $"{FurnitureMaterial}_{id / 100000:00}_{id % 100000 / 100:000}")
            .Distinct()
            .Select(static name => new IconSet.Source(name, FurnitureMaterial, HasMask: true))
            .ToArray();
    }
}
