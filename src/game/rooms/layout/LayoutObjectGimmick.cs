using static Quorel.CLayoutObjectGimmickCategoryData;

namespace Quorel;

/// <summary>
/// Brings furniture to life: what it does all the time, and what a tap does to it. Objects with the same looping sound share
/// one track, which plays as long as one of them holds on to it. Toy trains stand still while the room is being changed.
/// </summary>
public sealed class LayoutObjectGimmick
{
    /// <summary>Objects beside a piece of furniture that hold its effects: steady ones, and those that a tap switches.</summary>
    public const string SteadyEffect = "Effect_always", SwitchedEffect = "Effect";

    /// <summary>The same for those that a tap plays once.</summary>
    private const string ShortEffect = "Effect_once";

    /// <summary>Which sound an object holds on to, by the object's number, and the track on which each sound plays.</summary>
    private readonly Dictionary<int, int> mDictionaryInstanceSe = [], mDictionarySeTrack = [];

    private readonly List<TrainController> mListTrainController = [];

    /// <summary>Sets up an object that has just been made.</summary>
    public void InitGimmick(
        SceneObject layout_obj, int layout_obj_id, TrainController.GetFloorObject get_floor_func, LayoutObjectUtility utility)
    {
        int gimmick_id = CLayoutObjectData.GetData(layout_obj_id).mGimmickId;
        var gimmick = CLayoutObjectGimmickData.GetData(gimmick_id);
        if (IsPattern(gimmick.mTap) || IsPattern(gimmick.mTap2) || IsPattern(gimmick.mTap3))
        {
            layout_obj.Add<LayoutObjectPatternController>().Initialize(gimmick_id, utility);
            utility.ChangeChildrenPattern(layout_obj);
        }
        Animate(layout_obj, Always(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.ANIM_LOOP) ? ClipWrap.Loop : null);
        if (Always(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.EFFECT_LOOP)) PlayEffect(gimmick, MakeHolder(layout_obj, SteadyEffect));
        bool isTrain = Always(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.TRAIN);
        if (isTrain || Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.EFFECT_LOOP))
        {
            var holder = MakeHolder(layout_obj, SwitchedEffect);
            if (gimmick.mEffectResourceId >= 0)
            {
                PlayEffect(gimmick, holder);
                holder.IsActive = false;
            }
        }
        if (isTrain)
        {
            var train = layout_obj.Add<TrainController>();
            train.Initialize(layout_obj_id, get_floor_func, utility);
            mListTrainController.Add(train);
        }
        if (Always(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.SE_LOOP)) StartSound(layout_obj.Id, gimmick.mSoundSeId);
    }

    /// <summary>The player has tapped the object on a cell; what that switches stays in the cell's record.</summary>
    public void Tapped(int floor_id, Dictionary<int, LayoutData> dic_floor_layout, LayoutObjectUtility utility)
    {
        if (!dic_floor_layout.TryGetValue(floor_id, out var data) || data.layoutObject is not { } layout_obj) return;
        var gimmick = GimmickOf(data.layoutObjectId);
        bool wasOn = data.layoutObjectPattern != 0;
        int next = 0;
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.PATTERN) || Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.PATTERN_PLAY_LOOP))
            next = utility.ChangeChildrenPattern(layout_obj);
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.PATTERN_PLAY) && utility.GetPattern(layout_obj) == 0)
            utility.ChangeChildrenPattern(layout_obj);
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.ANIM)) Animate(layout_obj, ClipWrap.Once);
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.ANIM_LOOP))
        {
            Animate(layout_obj, wasOn ? null : ClipWrap.Loop);
            next = wasOn ? 0 : 1;
        }
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.EFFECT)) PlayShortEffect(gimmick, layout_obj);
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.EFFECT_LOOP))
        {
            SwitchEffect(layout_obj, !wasOn);
            next = wasOn ? 0 : 1;
        }
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.SE)) SoundManager.PlaySE(PathOf(gimmick.mSoundSeId));
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.SE_LOOP))
        {
            if (wasOn) CheckStopSound(layout_obj.Id);
            else StartSound(layout_obj.Id, gimmick.mSoundSeId);
            next = wasOn ? 0 : 1;
        }
        data.layoutObjectPattern = next;
        dic_floor_layout[floor_id] = data;
    }

    /// <summary>Brings an object that has just been made into the state in which the player left it.</summary>
    public void ReflectPattern(int floor_id, Dictionary<int, LayoutData> dic_floor_layout, LayoutObjectUtility utility)
    {
        if (!dic_floor_layout.TryGetValue(floor_id, out var data) || data.layoutObject is not { Children: [var first, ..] } layout_obj)
            return;
        var gimmick = GimmickOf(data.layoutObjectId);
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.PATTERN) || Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.PATTERN_PLAY_LOOP))
        {
            // Layouts also come from others: a look that the object doesn't have leads once round to the first.
            int shown = 0;
            for (int i = 0; i < first.Children.Count && shown != data.layoutObjectPattern; i++)
                shown = utility.ChangeChildrenPattern(layout_obj);
            data.layoutObjectPattern = shown;
            dic_floor_layout[floor_id] = data;
        }
        if (data.layoutObjectPattern != 1) return;
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.ANIM_LOOP)) Animate(layout_obj, ClipWrap.Loop);
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.EFFECT_LOOP)) SwitchEffect(layout_obj, true);
        if (Taps(gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY.SE_LOOP)) StartSound(layout_obj.Id, gimmick.mSoundSeId);
    }

    /// <summary>Lets an object's looping sound go. To be called for every object that is taken away.</summary>
    public void CheckStopSound(int instance_id)
    {
        if (!mDictionaryInstanceSe.Remove(instance_id, out int sound) || mDictionaryInstanceSe.ContainsValue(sound)) return;
        if (mDictionarySeTrack.Remove(sound, out int track)) SoundManager.StopSE(track);
    }

    public void ChangeSEVolume(int instance_id, float volume)
    {
        if (mDictionaryInstanceSe.TryGetValue(instance_id, out int sound) && mDictionarySeTrack.TryGetValue(sound, out int track))
            SoundManager.ChangeSEVolume(track, volume);
    }

    /// <summary>The player begins to change the room.</summary>
    public void InformCustomActive()
    {
        EliminateTrainController();
        foreach (var train in mListTrainController)
        {
            train.Stop();
            SetActiveTrainEffect(train, false);
        }
    }

    /// <summary>The room is lived in again, as these maps describe it.</summary>
    public void InformCustomInactive(Dictionary<int, LayoutData> dic_floor_layout, Dictionary<int, LayoutData> dic_floor_layout_chip)
    {
        EliminateTrainController();
        TrainManger.Instance?.SetDicFloorLayoutAndClearRoute(dic_floor_layout, dic_floor_layout_chip);
        foreach (var train in mListTrainController)
        {
            if (train.Depart()) SetActiveTrainEffect(train, true);
        }
    }

    private static CLayoutObjectGimmickData.SLayoutObjectGimmickData GimmickOf(int layout_obj_id) =>
        CLayoutObjectGimmickData.GetData(CLayoutObjectData.GetData(layout_obj_id).mGimmickId);

    private static bool Taps(in CLayoutObjectGimmickData.SLayoutObjectGimmickData gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY kind) =>
        gimmick.mTap == (int)kind || gimmick.mTap2 == (int)kind || gimmick.mTap3 == (int)kind;

    private static bool Always(in CLayoutObjectGimmickData.SLayoutObjectGimmickData gimmick, LAYOUT_OBJ_GIMMICK_CATEGORY kind) =>
        gimmick.mAlways == (int)kind || gimmick.mAlways2 == (int)kind;

    private static bool IsPattern(int kind) =>
        kind is >= (int)LAYOUT_OBJ_GIMMICK_CATEGORY.PATTERN and <= (int)LAYOUT_OBJ_GIMMICK_CATEGORY.PATTERN_PLAY_LOOP;

    private static string? PathOf(int sound) => CSoundSeResourceData.GetData(sound).mResourcePath;

    /// <param name="wrap">How the object's own movement goes on; none lets it rest.</param>
    private static void Animate(SceneObject layout_obj, ClipWrap? wrap)
    {
        if (layout_obj.Get<ClipPlayer>() is not { } player) return;
        player.Stop();
        if (wrap is null) return;
        player.Wrap = wrap;
        player.Play();
    }

    /// <summary>An object beside the furniture that leans towards the camera as the furniture does.</summary>
    private static SceneObject MakeHolder(SceneObject layout_obj, string name)
    {
        var holder = SceneObject.Create(name, layout_obj.Parent);
        if (layout_obj.Children is [var first, ..]) holder.LocalAngles = new(first.LocalAngles.X, 0, 0);
        return holder;
    }

    private static SceneObject? PlayEffect(in CLayoutObjectGimmickData.SLayoutObjectGimmickData gimmick, SceneObject holder)
    {
        var effect = EffectManager.Play(gimmick.mEffectResourceId);
        effect?.SetParent(holder);
        return effect;
    }

    private static void PlayShortEffect(in CLayoutObjectGimmickData.SLayoutObjectGimmickData gimmick, SceneObject layout_obj)
    {
        var holder = layout_obj.Parent?.Find(ShortEffect) ?? MakeHolder(layout_obj, ShortEffect);
        if (PlayEffect(gimmick, holder) is { } effect && layout_obj.GetBelow<MeshRenderer>() is { } renderer)
            LayoutObjectUtility.SetEffectOrder(effect, renderer.SortingOrder);
    }

    private static void SwitchEffect(SceneObject layout_obj, bool isOn)
    {
        if (layout_obj.Parent?.Find(SwitchedEffect) is not { } holder) return;
        holder.IsActive = isOn;
        if (isOn && holder.Children is [var effect, ..]) EffectManager.Play(effect);
    }

    private void StartSound(int instance_id, int sound)
    {
        mDictionaryInstanceSe[instance_id] = sound;
        if (!mDictionarySeTrack.ContainsKey(sound)) mDictionarySeTrack[sound] = SoundManager.PlaySE(PathOf(sound), is_loop: true);
    }

    private void EliminateTrainController() => mListTrainController.RemoveAll(static t => !t.Exists());

    private void SetActiveTrainEffect(TrainController train, bool active)
    {
        SwitchEffect(train.Object, active);
        int sound = GimmickOf(train.GetLayoutObjectId()).mSoundSeId;
        if (!active) CheckStopSound(train.Object.Id);
        else if (sound >= 0) StartSound(train.Object.Id, sound);
    }
}
