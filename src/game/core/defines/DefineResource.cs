/*
 * Names the resource folders as compile-time constants, without any logic. Each value has forward
 * slashes between its parts and one at its end, so an asset's name goes directly behind it; a
 * further slash would double it. The values are written out in full, so moving a folder means
 * changing the constants of its subfolders as well.
 */
namespace Quorel;

/// <summary>The folders of the game's resources; an asset's path is one of these and its name.</summary>
public static partial class DefineResource
{
    public const string PATH_PREFAB_COMMON = "Prefabs/Common/";
    public const string PATH_CHARACTER = "Character/";
    public const string PATH_MONSTER = "Monster/";
    /// <summary>
    /// The last part is in small letters, unlike the other folders here; a lookup that heeds case
    /// needs it exactly so.
    /// </summary>
    public const string PATH_OBJECT_TREE = "Object/tree/";
    public const string PATH_EFFECT = "Effect/";
    public const string PATH_UI_ATLAS = "UI/Atlas/";
    public const string PATH_UI_TEXTURE = "UI/Textures/";
    public const string PATH_UI_MATERIAL = "UI/Textures/Materials/";
    /// <summary>
    /// Also the beginning of the ten values that follow: with "Common/" behind it, it equals
    /// PATH_PREFAB_UI_COMMON.
    /// </summary>
    public const string PATH_PREFAB_UI = "Prefabs/UI/";
    public const string PATH_PREFAB_UI_COMMON = "Prefabs/UI/Common/";
    public const string PATH_PREFAB_UI_PLAYER = "Prefabs/UI/Player/";
    public const string PATH_PREFAB_UI_FIELD = "Prefabs/UI/Field/";
    public const string PATH_PREFAB_UI_MYTOWN = "Prefabs/UI/MyTown/";
    public const string PATH_PREFAB_UI_SPIRIT = "Prefabs/UI/Spirit/";
    public const string PATH_PREFAB_UI_WORLD = "Prefabs/UI/World/";
    public const string PATH_PREFAB_UI_QUEST = "Prefabs/UI/Quest/";
    public const string PATH_PREFAB_UI_PICTURE_BOOK = "Prefabs/UI/PictureBook/";
    public const string PATH_PREFAB_UI_TITLE = "Prefabs/UI/Title/";
    public const string PATH_PREFAB_UI_HELP = "Prefabs/UI/Help/";
    public const string PATH_PREFAB_TITLE = "Prefabs/Title/";
    public const string PATH_PREFAB_FIELD = "Prefabs/Field/";
    public const string PATH_PREFAB_SANCTUARY_HOKORA = "Prefabs/Sanctuary/Hokora/";
    public const string PATH_PREFAB_SANCTUARY_FARM = "Prefabs/Sanctuary/Farm/";
    public const string PATH_PREFAB_SANCTUARY_MINE = "Prefabs/Sanctuary/Mine/";
    public const string PATH_PREFAB_MYTOWN = "Prefabs/MyTown/";
    public const string PATH_PREFAB_MYHOME = "Prefabs/MyHome/";
    public const string PATH_PREFAB_VILLAGER = "Prefabs/Villager/";
    public const string PATH_PREFAB_WORLD = "Prefabs/World/";
}
