/*
 * Shows one colour of a piece as a toggle and reports when it is chosen; the paint shop hides all
 * its pots and then shows those it needs.
 */
namespace Quorel;

/// <summary>A pot of paint: a colour in which a piece of furniture comes.</summary>
[Template(DefineResource.PATH_PREFAB_UI_MYTOWN + "Parts/paint")]
public sealed class UIPaintController : UIWindowController
{
    [Child(Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CURSOR_01)] private readonly UIToggleController mToggle = null!;
    [Child("Color/Sprite_BrushSub")] private readonly Image mImage = null!;
    [Child("Text_Color")] private readonly Text mName = null!;

    public void Show(int piece, int colour, bool isChosen, Action chosen)
    {
        Object.IsActive = true;
        mImage.Colour = UIManager.GetFurnitureColor(piece, colour);
        mName.Value = UIManager.GetFurnitureColorName(piece, colour);
        mToggle.SetOn(isChosen);
        mToggle.SetListenerOnClick(isOn =>
        {
            // Switching off also arrives here, and must not count as a choice when another pot
            // takes over.
            if (isOn) chosen();
        });
    }

    public void Hide()
    {
        mToggle.SetOn(false);
        Object.IsActive = false;
    }
}
