/*
 * Runs the icon of one villager in the party window: a picture to drag, a status panel and an area
 * for dropping. Initialize makes the panel and a hidden copy of the portrait, and hands both to
 * UIButtonPartyIconDragController, which does the dragging. SetCharacterId then gives one id to
 * the drag controller, the panel and both pictures, so it has to come after Initialize.
 */
namespace Quorel;

/// <summary>A villager who could come along. The picture is dragged into a place of the party, held for a closer look.</summary>
[Template(Template)]
public sealed class UIButtonPartyIconController : UIWindowController
{
    /// <summary>
    /// UIWorldPartyDeckController loads this prefab, too, to take its dragged picture from it.
    /// </summary>
    public const string Template = DefineResource.PATH_PREFAB_UI_WORLD + "UI_Button_PartyIcon";

    private const string Picture = "Icon_Villager";

    [Child] private readonly UIButtonPartyIconDragController mUIButtonPartyIconDragController = null!;
    [Child("Sprite_Disable")] private readonly SceneObject mDisableObject = null!;
    [Child("MaskVillager")] private readonly SceneObject portrait = null!;
    [Child("MaskVillager/" + Picture)] private readonly Image mImageVillager = null!;
    [Child("DropArea")] private readonly SceneObject dropArea = null!;
    [Child("DropArea")] private readonly UIDropControllerBase drop = null!;

    private UIPartyStatusMiniController mUIPartyStatusMiniController = null!;
    /// <summary>
    /// -1 until SetCharacterId has been called.
    /// </summary>
    private int mIconCharacterId = -1;

    public override void Initialize()
    {
        base.Initialize();
        mUIButtonPartyIconDragController.Initialize();
        var body = mUIButtonPartyIconDragController.Object;
        mUIPartyStatusMiniController = MakeStatusMini(body);
        mUIButtonPartyIconDragController.SetParentObject(body);
        mUIButtonPartyIconDragController.SetDraggingObject(MakeDragged(portrait, body));
        mUIButtonPartyIconDragController.SetStatusMiniController(mUIPartyStatusMiniController);
        drop.SetDropAreaObject(dropArea);
        drop.SetWait();
    }

    /// <summary>Makes the copy of a picture that follows the finger.</summary>
    internal static SceneObject MakeDragged(SceneObject portrait, SceneObject parent)
    {
        var copy = Scene.Instantiate(portrait, parent);
        // SetCharacterId finds the copy again by this name, so the two must be changed together.
        copy.Name = "DraggingObject";
        copy.IsActive = false;
        // The copy lies under the finger during a drag; if its graphics caught pointers, they
        // would cover whatever is beneath. Hidden ones are included because the copy has just been
        // switched off.
        foreach (var graphic in copy.GetAllBelow<Graphic>(includeHidden: true)) graphic.CatchesPointers = false;
        return copy;
    }

    /// <summary>Makes the icon a place on which a companion can be dropped.</summary>
    public void AddTo(UIDropManagerBase places) => places.AddListDropController(drop, dropArea);

    /// <summary>Shows whether the villager is still there to be chosen.</summary>
    public void SetEnable(bool b) => mDisableObject.IsActive = !b;

    /// <param name="list">Everybody who could come along.</param>
    public void SetCharacterId(int id, List<int> list)
    {
        mIconCharacterId = id;
        mUIButtonPartyIconDragController.SetCharacterId(id, list);
        mUIPartyStatusMiniController.SetCharacterInfo(id);
        ShowPicture(mImageVillager, id);
        // The copy has a picture of its own. If it weren't changed along with the portrait, the
        // player would drag the villager shown before.
        ShowPicture(Object.Get<Image>($"Controller/DraggingObject/{Picture}"), id);
    }

    public int GetIconCharacterId() => mIconCharacterId;

    public void SetConsumeVitality(int vitality) => mUIPartyStatusMiniController.SetConsumeVitality(vitality);

    public void SetStatusMiniEnable(bool b) => mUIPartyStatusMiniController.SetEnable(b);

    public void SetDragEnable(bool b)
    {
        mUIButtonPartyIconDragController.SetEnable(b);
        // The waiting state is set whether dragging is switched on or off, so each call also
        // resets the controller.
        mUIButtonPartyIconDragController.SetStateWait();
    }

    public void SetClickEnable(bool b) => mUIButtonPartyIconDragController.SetClickEnable(b);

    /// <summary>Lets a list keep the strokes along it.</summary>
    public void SetScrollRect(ScrollView list)
    {
        mUIButtonPartyIconDragController.SetScrollRect(list);
        mUIButtonPartyIconDragController.SetDraggedOnlyUp(true);
    }

    public bool IsPicked() => mUIButtonPartyIconDragController.IsPicked();

    /// <summary>
    /// With a null image the atlas lookups are skipped as well, since ?. doesn't evaluate the
    /// arguments then. Callers may therefore pass a picture that wasn't found.
    /// </summary>
    internal static void ShowPicture(Image? image, int character_id) =>
        image?.Show(UIManager.AtlasManager.GetCharacterIcon(character_id), UIManager.AtlasManager.GetCharacterIconMaterial());

    private static UIPartyStatusMiniController MakeStatusMini(SceneObject parent)
    {
        var panel = UIManager.Make(UIPartyStatusMiniController.Template, "StatusMiniObject", parent);
        panel.LocalPosition = Vector3.Zero;
        panel.IsActive = false;
        var status = panel.GetOrAdd<UIPartyStatusMiniController>();
        status.Initialize();
        // SetActive moves the panel out of the icon, and SetInactive needs this parent to put it
        // back.
        status.SetParentObject(parent);
        return status;
    }
}
