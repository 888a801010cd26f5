using System.Globalization;
using static Quorel.CLayoutObjectCategoryData;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// What can be done with a single layout object. Its template holds variants, of which one is shown: "rotate_01" and so on for
/// standing, "wall_left" and "wall_right" for hanging, "connect_single", "_left", "_right" and "_both" for fences. The children
/// of a variant are its patterns, of which one is shown, too. The object stands under a holder of its own, beside its effects.
/// </summary>
public sealed class LayoutObjectUtility
{
    /// <summary>Rooms look at the camera with a corner; objects are turned with them, what they show is turned back.</summary>
    public const float FLOOR_ROTATE_Y = 45;

    public const int MAX_ROTATE_NUM = 100;
    public const float NEARLY_ZERO = 0.01f;

    /// <summary>Between two ranks of depth; effects are drawn just before the next one.</summary>
    public const int SORTING_ORDER_INTERVAL = 10;

    /// <summary>Edge of a cell.</summary>
    public const float FLOOR_CHIP_SIZE = 0.5f;

    /// <summary>From the middle of a cell to its front corner, where the objects stand that have their anchor there.</summary>
    public static readonly Vector3 PLACE_FLOOR_OFFSET = Vector3.UnitZ * (FLOOR_CHIP_SIZE * 1.4142135f * 0.5f);

    private readonly Dictionary<int, UtilityData> mDictionaryCashUtility = [];

    /// <summary>What an object can do, as far as its template says it.</summary>
    /// <param name="resourceObject">The template; none while it isn't loaded.</param>
    public readonly record struct UtilityData(SceneObject? resourceObject, bool isRotate, bool isHanging, int rotateNum);

    /// <summary>Asks for everything that an object consists of.</summary>
    public static void LoadLayoutObject(int layout_obj_id, int color_num)
    {
        if (layout_obj_id < 0) return;
        if (!CLayoutObjectData.mLayoutObjectDataStructDic.ContainsKey(layout_obj_id))
        {
            SystemLog.OutputLogWarning("Invalid Funiture ID: " + layout_obj_id);
            return;
        }
        var data = CLayoutObjectData.GetData(layout_obj_id);
        if (!IsPaper(data.mObjectCategory)) LoadModel(data);
        if (GetTexturePath(layout_obj_id, color_num) is { Length: > 0 } texture) ResourceLoader.Load(texture);
        LoadExtras(data);
    }

    /// <summary>Asks for a town symbol, which has one look only.</summary>
    public static void LoadSymbol(int layout_obj_id)
    {
        var data = CLayoutObjectData.GetData(layout_obj_id);
        LoadModel(data);
        LoadExtras(data);
    }

    /// <summary>The texture of one of an object's looks.</summary>
    public static string? GetTexturePath(int layout_obj_id, int color_num)
    {
        var resource = CLayoutObjectResourceData.GetData(CLayoutObjectData.GetData(layout_obj_id).mResourceId);
        return color_num switch
        {
            1 => resource.mTexturePathChange1,
            2 => resource.mTexturePathChange2,
            3 => resource.mTexturePathChange3,
            _ => resource.mTexturePathNomal,
        };
    }

    public static bool IsPaper(int category) =>
        category is (int)LAYOUT_OBJ_CATEGORY.WALL_PAPER or (int)LAYOUT_OBJ_CATEGORY.FLOOR_PAPER;

    public static bool IsCategory(int layout_obj_id, LAYOUT_OBJ_CATEGORY category) =>
        layout_obj_id >= 0 && CLayoutObjectData.GetData(layout_obj_id).mObjectCategory == (int)category;

    /// <summary>Larger ranks are drawn in front: those nearer to the camera.</summary>
    public static int GetRenderingOrderInFloorId(int floor_id, int size_x, int size_z)
    {
        var (x, z) = LayoutObjectPlacement.ToFloorXZ(floor_id);
        int rank = x == 0 ? 200 - z : z == 0 ? x + 100 : x + 100 - z + Math.Max(size_x, size_z);
        return SORTING_ORDER_INTERVAL * (200 - rank);
    }

    public UtilityData GetUtilityData(int layout_obj_id)
    {
        if (mDictionaryCashUtility.TryGetValue(layout_obj_id, out var known)) return known;
        if (layout_obj_id < 0 || CLayoutObjectData.GetData(layout_obj_id) is not { mResourceId: >= 0 } data) return default;
        string? path = CLayoutObjectResourceData.GetData(data.mResourceId).mResourcePath;
        if (ResourceLoader.GetDataAsSceneObject(path) is not { } template) return default;
        int rotateNum = 0;
        while (rotateNum + 1 < MAX_ROTATE_NUM && template.Find(RotateName(rotateNum)) is not null) rotateNum++;
        bool isHanging = template.Find("wall_left") is not null && template.Find("wall_right") is not null;
        return mDictionaryCashUtility[layout_obj_id] = new(template, rotateNum > 1, isHanging, rotateNum);
    }

    public bool IsRotate(int layout_obj_id) => GetUtilityData(layout_obj_id).isRotate;

    public int GetRotateMax(int layout_obj_id) => GetUtilityData(layout_obj_id).rotateNum;

    public bool IsHanging(int layout_obj_id) => GetUtilityData(layout_obj_id).isHanging;

    /// <summary>Whether an object can stand on the floor; some of those that hang can do both.</summary>
    public bool IsPlaceFloor(int layout_obj_id) =>
        GetUtilityData(layout_obj_id) is var data && (!data.isHanging || data.rotateNum > 0);

    /// <param name="camera_rot_x">How steeply the room's camera looks down.</param>
    /// <returns>None while the template isn't loaded.</returns>
    public SceneObject? InstantiateLayoutObject(int layout_obj_id, int color_num, float camera_rot_x)
    {
        if (GetUtilityData(layout_obj_id).resourceObject is not { } template) return null;
        var layout_obj = Scene.Instantiate(template);
        if (color_num != 0) SetColor(layout_obj, color_num is > 0 and < 4 ? GetTexturePath(layout_obj_id, color_num) : null);
        InitializeLayoutObject(layout_obj, layout_obj_id, camera_rot_x);
        return layout_obj;
    }

    public void InitializeLayoutObject(SceneObject layout_obj_transform, int layout_obj_id, float camera_rot_x)
    {
        var data = CLayoutObjectData.GetData(layout_obj_id);
        layout_obj_transform.Add<TownObjectData>().mObjectSpecies = TownObjectData.OBJECT_SPECIES.LAYOUT_OBJECT;
        var place = layout_obj_transform.Position;
        layout_obj_transform.Position = Vector3.Zero;
        foreach (var variant in layout_obj_transform.Children)
        {
            if (data.mObjectCategory != (int)LAYOUT_OBJ_CATEGORY.FLOOR_CHIP)
                variant.LocalAngles = new(-camera_rot_x, -FLOOR_ROTATE_Y, 0);
            variant.IsActive = false;
            variant.LocalPosition += place;
        }
        if ((layout_obj_transform.Find("rotate_01") ?? layout_obj_transform.Find("connect_single")) is { } first)
            first.IsActive = true;

        const float half = FLOOR_CHIP_SIZE / 2;
        float middle = FLOOR_CHIP_SIZE * (data.mSizeX / 2 + data.mSizeX % 2 * 0.5f);
        layout_obj_transform.Find("wall_left")?.MovePosition(half, 0, -middle);
        layout_obj_transform.Find("wall_right")?.MovePosition(middle, 0, -half);
        layout_obj_transform.Add<BoxCollider>();
        SetBox(layout_obj_transform, data.mSizeX, data.mHeight, data.mSizeZ, isHanging: false);
        layout_obj_transform.LocalAngles = new(0, FLOOR_ROTATE_Y, 0);
    }

    /// <summary>Shows an object as it stands after some turns.</summary>
    public void SetRotate(SceneObject layout_obj_transform, int layout_obj_id, int rot_num)
    {
        var data = CLayoutObjectData.GetData(layout_obj_id);
        ShowOnly(layout_obj_transform, RotateName(rot_num));
        bool isOdd = rot_num % 2 == 1;
        TurnEffects(layout_obj_transform, isOdd && data.mObjectCategory != (int)LAYOUT_OBJ_CATEGORY.FLOOR_CHIP, Vector3.Zero);
        var (width, depth) = isOdd ? (data.mSizeZ, data.mSizeX) : (data.mSizeX, data.mSizeZ);
        SetBox(layout_obj_transform, width, data.mHeight, depth, isHanging: false);
    }

    public int GetRotate(SceneObject layout_obj_transform) => Math.Max(0, FirstActive(layout_obj_transform));

    /// <summary>Shows an object as it hangs on a wall.</summary>
    public void SetHanging(SceneObject layout_obj_transform, int layout_obj_id, bool is_left, bool is_right)
    {
        ShowOnly(layout_obj_transform, is_left ? "wall_left" : is_right ? "wall_right" : "");
        if (!is_left && !is_right) return;
        var data = CLayoutObjectData.GetData(layout_obj_id);
        var (width, depth) = is_left ? (data.mSizeZ, data.mSizeX) : (data.mSizeX, data.mSizeZ);
        SetBox(layout_obj_transform, width, data.mHeight, depth, isHanging: true);
        float height = CLayoutObjectGimmickData.GetData(data.mGimmickId).mEffectWallOffset;
        float away = height * LayoutObjectHanging.ADJUST_VALUE_H;
        TurnEffects(layout_obj_transform, is_left, new(is_left ? away : -away, height, -away));
    }

    /// <summary>Shows a fence with pieces that lead to its neighbours.</summary>
    public void SetConnect(SceneObject layout_obj_transform, bool is_left, bool is_right) =>
        ShowOnly(layout_obj_transform, (is_left, is_right) switch
        {
            (true, true) => "connect_both",
            (true, false) => "connect_left",
            (false, true) => "connect_right",
            _ => "connect_single",
        });

    /// <summary>Lets every variant show its next pattern.</summary>
    /// <returns>The number of that pattern.</returns>
    public int ChangeChildrenPattern(SceneObject layout_obj_transform)
    {
        int index = 0;
        foreach (var variant in layout_obj_transform.Children)
        {
            var patterns = variant.Children;
            for (int i = 0; i < patterns.Count; i++)
            {
                if (!patterns[i].IsActive) continue;
                patterns[i].IsActive = false;
                index = i;
            }
            index = index + 1 < patterns.Count ? index + 1 : 0;
            if (patterns.Count > 0) patterns[index].IsActive = true;
        }
        return index;
    }

    public int GetPattern(SceneObject layout_obj_transform)
    {
        int pattern = 0;
        foreach (var variant in layout_obj_transform.Children)
        {
            if (FirstActive(variant) is >= 0 and var shown) pattern = shown;
        }
        return pattern;
    }

    /// <summary>What lies on the floor is the only thing that isn't turned to the camera.</summary>
    public bool IsFloorChip(SceneObject layout_obj_transform) =>
        layout_obj_transform.Children is [var first, ..] && MathF.Abs(first.LocalRotation.Y) < NEARLY_ZERO;

    public void SetLayerAll(SceneObject obj_transform, int layer) => obj_transform.SetLayerOfAll(layer);

    /// <summary>Gives an object its place in the drawing order; "mesh_2" is drawn 2 before the rest.</summary>
    public void SetChildrenRenderingOrder(SceneObject layout_obj_transform, int order)
    {
        foreach (var variant in layout_obj_transform.Children)
        {
            foreach (var renderer in variant.GetAllBelow(foundRenderers, includeHidden: true))
                renderer.SortingOrder = order + OffsetOf(renderer.Object.Name);
        }
        foundRenderers.Clear();
        foreach (string name in EffectHolders)
        {
            if (layout_obj_transform.Parent?.Find(name) is { } effects) SetEffectOrder(effects, order);
        }
    }

    /// <summary>Draws effects over the object that has this place in the order.</summary>
    public static void SetEffectOrder(SceneObject effect, int order)
    {
        foreach (var particles in effect.GetAllBelow(foundParticles, includeHidden: true))
            particles.SortingOrder = order + SORTING_ORDER_INTERVAL - 1;
        foundParticles.Clear();
    }

    private static readonly string[] EffectHolders = [LayoutObjectGimmick.SwitchedEffect, LayoutObjectGimmick.SteadyEffect];

    // Trains turn and change their place in the order all the time. What was found is let go, as it would hold a room that was left.
    private static readonly List<MeshRenderer> foundRenderers = [];
    private static readonly List<ParticleSystem> foundParticles = [];
    private static readonly Dictionary<int, string> rotateNames = [];

    private static string RotateName(int rot_num) =>
        rotateNames.TryGetValue(rot_num, out string? name) ? name : rotateNames[rot_num] = $"rotate_{rot_num + 1:00}";

    private static void LoadModel(in CLayoutObjectData.SLayoutObjectData data) =>
        ResourceLoader.Load(CLayoutObjectResourceData.GetData(data.mResourceId).mResourcePath);

    private static void LoadExtras(in CLayoutObjectData.SLayoutObjectData data)
    {
        if (CLayoutObjectResourceData.GetData(data.mResourceId).mAnimResourcePath is { Length: > 0 } clip)
            ResourceLoader.Load(clip);
        var gimmick = CLayoutObjectGimmickData.GetData(data.mGimmickId);
        if (gimmick.mEffectResourceId >= 0)
            EffectResourceManager.Load(CEffectResourceData.GetData(gimmick.mEffectResourceId).mResourcePath, RESOURCE_CATEGORY.EFFECT);
        if (gimmick.mSoundSeId >= 0) SoundResourceManager.Load(CSoundSeResourceData.GetData(gimmick.mSoundSeId).mResourcePath);
    }

    private static void SetColor(SceneObject layout_obj, string? texture_path)
    {
        if (texture_path is null || ResourceLoader.GetLoadState(texture_path) != ResourceLoader.REGIST_STATE.COMPLETE)
        {
            SystemLog.OutputLogWarning("Furniture Texture Load is not Completed");
            return;
        }
        var texture = ResourceLoader.GetData(texture_path) as Texture;
        foreach (var renderer in layout_obj.GetAllBelow<MeshRenderer>(includeHidden: true))
        {
            if (renderer.Material is { } material) material.MainTexture = texture;
        }
    }

    private static void ShowOnly(SceneObject layout_obj_transform, string name)
    {
        foreach (var variant in layout_obj_transform.Children) variant.IsActive = false;
        if (layout_obj_transform.Find(name) is { } shown) shown.IsActive = true;
    }

    private static int FirstActive(SceneObject parent)
    {
        for (int i = 0; i < parent.Children.Count; i++)
        {
            if (parent.Children[i].IsActive) return i;
        }
        return -1;
    }

    /// <summary>The box that touches meet: from the object's origin towards +x and -z, and up; round the hook if it hangs.</summary>
    private static void SetBox(SceneObject layout_obj_transform, int width, float height, int depth, bool isHanging)
    {
        if (layout_obj_transform.Get<BoxCollider>() is not { } box) return;
        box.Size = new Vector3(width, height, -depth) * FLOOR_CHIP_SIZE;
        box.Centre = box.Size / 2;
        if (isHanging) box.Centre.Y = 0;
    }

    private static void TurnEffects(SceneObject layout_obj_transform, bool isTurned, Vector3 place)
    {
        foreach (string name in EffectHolders)
        {
            if (layout_obj_transform.Parent?.Find(name) is not { Children: [var effect, ..] } holder) continue;
            effect.LocalAngles = new(0, isTurned ? 180 : 0, 0);
            holder.LocalPosition = place;
        }
    }

    private static int OffsetOf(string name)
    {
        const string mark = "mesh_";
        if (!name.StartsWith(mark, StringComparison.Ordinal)) return 0;
        int blank = name.IndexOf(' ');
        var number = name.AsSpan()[mark.Length..(blank < 0 ? name.Length : blank)];
        return int.TryParse(number, CultureInfo.InvariantCulture, out int offset) ? offset : 0;
    }
}
