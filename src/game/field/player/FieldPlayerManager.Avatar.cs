/*
 * Builds the player's figure for a floor: one root object that carries position and rotation, and
 * under it a normal, a zombie and a kuacka shape. CreateAvatar makes the shapes through MakeShape,
 * picks one by the player's statuses, brings back lasting effects and then points camera, dice and
 * tap control at the root. The shapes must exist before one is chosen, and the choice comes before
 * the calls on mPlayerAvatarController.
 */
using static Quorel.CAddStatusData;
using static Quorel.CCharacterDefine;

namespace Quorel;

/// <summary>The player's figure in its three shapes.</summary>
public sealed partial class FieldPlayerManager
{
    private const string Shadow = DefineResource.PATH_PREFAB_COMMON + "CharacterShadow";

    /// <summary>Puts the player on the hex where the floor begins, in the shape that he came in.</summary>
    public void CreateAvatar()
    {
        // Set first, because the root's position is looked up from this hex.
        mHexIdAvatar = mHexManager.mStartHexId;
        mPlayerAvatarRoot = SceneObject.Create("PlayerAvatarRoot", Object);
        mPlayerAvatarRoot.Position = mHexManager.GetHexPosition(mHexIdAvatar);
        mPlayerAvatarRoot.LocalAngles = new(0, mHexManager.mStartRotate, 0);
        mPlayerAvatarRootController = mPlayerAvatarRoot.Add<FieldCharacterController>();
        mPlayerAvatarRootController.mHexManager = mHexManager;

        int hero = CCharacterDefine.GetData((int)(IsMinigame01 ? CHARACTER_ENUM.MINIGAME_01 : CHARACTER_ENUM.HERO)).mCharacterId;
        mPlayerAvatarNormalController = MakeShape("PlayerAvatarNormal", hero);
        mPlayerAvatarZombieController = MakeShape("PlayerAvatarZombie", CAddStatusData.GetData((int)ADD_STATUS.ZOMBIE).mCharacterId);
        mPlayerAvatarQuackaController = MakeShape("PlayerAvatarKuacka", CAddStatusData.GetData((int)ADD_STATUS.KUACKA).mCharacterId);
        // RefreshDanger goes through this array, so it has to be filled before the call further
        // down.
        forms = [mPlayerAvatarNormalController, mPlayerAvatarZombieController, mPlayerAvatarQuackaController];
        mPlayerAvatarNormal = mPlayerAvatarNormalController.Object;
        mPlayerAvatarZombie = mPlayerAvatarZombieController.Object;
        mPlayerAvatarQuacka = mPlayerAvatarQuackaController.Object;
        mPlayerAvatarZombieController.SetZombie(true);
        mPlayerAvatarQuackaController.SetQuacka(true);
        // The shadow hangs on the root and not on a shape, so one shadow serves all three.
        var shadow = ResourceLoader.Instantiate(Shadow, "PlayerShadow", mPlayerAvatarRoot);
        shadow.LocalScale = new(1.2f);

        mPlayerAvatar = mPlayerAvatarNormal;
        ChangeAvatarToNormal();
        // With both statuses present the kuacka shape wins, since the zombie is only tried in the
        // else branch.
        if (IsAddStatus(ADD_STATUS.KUACKA)) ChangeAvatar(ADD_STATUS.KUACKA);
        else if (IsAddStatus(ADD_STATUS.ZOMBIE)) ChangeAvatar(ADD_STATUS.ZOMBIE);
        mPlayerAvatarController.SetMinigame01(IsMinigame01);
        if (IsAngel()) SetFloating(true);
        ShowLastingEffects();
        RefreshDanger();

        mPlayerAvatarController.StartIdleAnimation();
        mCameraController.JumpToTargetObject(mPlayerAvatarRoot);
        mCameraController.SetStateWatch();
        // Dice and tap control get the root, which remains the same object whichever shape is
        // shown.
        mDiceController.mPlayerObject = mPlayerAvatarRoot;
        mUITapController.SetHexObject(mPlayerAvatarRoot);
    }

    private FieldPlayerAvatarController MakeShape(string name, int character_id)
    {
        // Without a model an empty object takes its place, so the shape still gets its controller
        // and the code that follows needs no null checks.
        var shape = ResourceLoader.ResourceLoaderCharacter.InstantiateCharacterModel(character_id) ?? SceneObject.Create(name);
        shape.Name = name;
        shape.SetParent(mPlayerAvatarRoot);
        FieldFigure.MakeHero(shape);
        var controller = shape.Add<FieldPlayerAvatarController>();
        controller.Initialize();
        // Each shape starts hidden; showing one is left to the choice in CreateAvatar.
        shape.IsActive = false;
        return controller;
    }

    /// <summary>The effects of statuses stay behind with a floor; the statuses themselves don't.</summary>
    private void ShowLastingEffects()
    {
        var statuses = mFieldPlayerParameter.mListAddStatus;
        // Counts by index because each entry is replaced in the list by the one that
        // WithLoopEffects returns.
        for (int i = 0; i < statuses.Count; i++) statuses[i] = WithLoopEffects(statuses[i]);
    }

    /// <summary>Plays an effect on a place of a shape; none for an id below 0.</summary>
    private static SceneObject? PlayAt(FieldPlayerAvatarController avatar, int effect_id, int effect_point)
    {
        // The place is looked up before anything is played, so no effect is left without a parent.
        // Null also comes back when the effect itself can't be played.
        if (effect_id < 0 || avatar.GetReferenceLocation((CEffectPointData.EFFECT_POINT)effect_point) is not { } place) return null;
        var effect = EffectManager.Play(effect_id);
        effect?.SetParent(place);
        return effect;
    }
}
