using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CTutorialEnum;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Explains something the first time the player meets it, in the window that the tutorial's first page asks for, and points at
/// what is to be touched.
/// </summary>
public sealed class TutorialManager
{
    private const string Cover = DefineResource.PATH_PREFAB_UI_HELP + "UI_Tutorial_Cover";
    private const string Arrow = DefineResource.PATH_PREFAB_UI_HELP + "UI_Tutorial_Arrow";

    /// <summary>How far the arrow reaches over the edge of what it points at.</summary>
    private const float ArrowOverlap = 8;

    /// <summary>How far to the left and right things count as standing in the middle of the screen.</summary>
    private const float MiddleReach = 160;

    /// <summary>The lowest edge under which the arrow leaves the strip free that explains a thing at the screen's foot.</summary>
    private const float LowestWithRoom = -140;

    /// <summary>How much rounder and softer the opening is in scenery than round a button.</summary>
    private const float SceneryRounding = 3.5f;

    private SceneObject? mTutorialCover, mTutorialArrow;

    /// <summary>The list in which the thing pointed at stands. It is held still, or the thing could be drawn out of the opening.</summary>
    private ScrollView? heldView;

    /// <summary>Asks for what the pointing needs.</summary>
    public static void Load()
    {
        UIManager.RequestTemplate(Cover, stays: true);
        UIManager.RequestTemplate(Arrow, stays: true);
    }

    /// <summary>Explains something that needs no pointing, unless the player knows it, and notes that he does.</summary>
    /// <returns>Whether it was new to him.</returns>
    public static bool ExplainOnce(CTutorialData.TUTORIAL_TYPE tutorial_type)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        if (player.IsTutorialComplete(tutorial_type)) return false;
        new TutorialManager().Open(tutorial_type, () => player.SetTutorialCompleteFlag(tutorial_type, true), false);
        return true;
    }

    /// <param name="func_close">Runs when the player has read it.</param>
    /// <param name="is_able_to_close">Whether a tutorial of several pages may be left before its last one.</param>
    public void Open(CTutorialData.TUTORIAL_TYPE tutorial_type, Action? func_close, bool is_able_to_close)
    {
        if (CTutorialData.GetData((int)tutorial_type) is not { } tutorial || !tutorial.m_data.TryGetValue(0, out var page))
        {
            func_close?.Invoke();
            return;
        }
        string text = UIManager.ConvertTagText(CTutorialText.GetData(page.mTutorialPageText).mTutorialText) ?? "";
        switch ((TUTORIAL_PAGE_TYPE)page.mTutorialPageType)
        {
            case TUTORIAL_PAGE_TYPE.TUTO_PAGE_DIALOG_L:
                var large = UIManager.Open<UIWindowDialog01Manager>()!.GetWindowDialog01Controller();
                large.Open(UI_DIALOG_01_TYPE.BUTTON_01);
                large.SetTextDialog(text);
                large.SetTextButtonOK(UIManager.GetCommonUIText(ID_UI_TEXT_0000004));
                large.SetFuncButtonOK(func_close);
                break;
            case TUTORIAL_PAGE_TYPE.TUTO_PAGE_DIALOG_S:
                UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Tell(text, func_close);
                break;
            case TUTORIAL_PAGE_TYPE.TUTO_PAGE_MES_WINDOW:
                Speak(page.mTutorialPageCharacter, text, func_close);
                break;
            default:
                var popup = UIManager.Open<UITutorialPopupManager>()!.GetTutorialPopupController();
                popup.SetStatus(tutorial_type, is_able_to_close);
                popup.SetFuncClose(func_close);
                break;
        }
    }

    /// <summary>Darkens the screen except for a rectangle.</summary>
    public void CreateCover(float x, float y, float width, float height)
    {
        if (mTutorialCover.Exists())
        {
            SystemLog.OutputLogError("チュートリアル マスク 二重に生成しようとしました.");
            return;
        }
        mTutorialCover = UIManager.Make(Cover, "UI_Tutorial_Cover", UIManager.GetMaskPanel(1));
        if (mTutorialCover.Find("Mask") is not { } hole) return;
        hole.LocalPosition = new(x, y, hole.LocalPosition.Z);
        hole.AddRect().Size = new(width, height);
    }

    public void DestroyCover() => Destroy(ref mTutorialCover, "チュートリアル マスク 生成前に破棄しようとしました.");

    /// <param name="scale_x">A negative scale mirrors the arrow.</param>
    /// <param name="scale_y">Likewise.</param>
    public void CreateArrow(float x, float y, float scale_x, float scale_y)
    {
        if (mTutorialArrow.Exists())
        {
            SystemLog.OutputLogError("チュートリアル 矢印 二重に生成しようとしました.");
            return;
        }
        mTutorialArrow = UIManager.Make(Arrow, "UI_Tutorial_Arrow", UIManager.GetMaskPanel(1));
        mTutorialArrow.LocalPosition = new(x, y, 0);
        mTutorialArrow.LocalScale = new(scale_x, scale_y, 0);
    }

    public void DestroyArrow() => Destroy(ref mTutorialArrow, "チュートリアル 矢印 生成前に破棄しようとしました.");

    /// <summary>Leaves one thing of a window to be touched, and points at it.</summary>
    /// <param name="lit">A larger part round it that stays bright, because it is to be read first.</param>
    public void PointAt(SceneObject target, SceneObject? lit = null)
    {
        PointNoMore();
        var (middle, opening) = AreaOf(lit ?? target);
        CreateCover(middle.X, middle.Y, opening.X, opening.Y);
        var (centre, size) = AreaOf(target);
        var view = target.GetAbove<ScrollView>();
        // The entries of a list have neighbours on both sides. At the screen's sides things stand in columns, and in its middle
        // a button has above it what it is about.
        var way = view is not null ? -Vector2.UnitY
            : MathF.Abs(centre.X) > MiddleReach ? new Vector2(MathF.Sign(centre.X), 0)
            : new Vector2(0, centre.Y - size.Y / 2 < LowestWithRoom ? -1 : 1);
        Aim(centre, size, way);
        if (view is not { Enabled: true }) return;
        heldView = view;
        view.Enabled = false;
    }

    /// <summary>Leaves something of the scenery to be touched, in a round pool of light, and points at its foot.</summary>
    public void PointAt(Vector2 centre, Vector2 size)
    {
        PointNoMore();
        CreateCover(centre.X, centre.Y, size.X, size.Y);
        if (mTutorialCover!.Find("Mask/Shade") is { } shade)
        {
            shade.LocalScale = new(SceneryRounding, SceneryRounding, 1);
            shade.AddRect().Size -= size - size / SceneryRounding;
        }
        Aim(centre, size, Vector2.UnitY);
    }

    /// <summary>Leaves nothing to be touched: the opening lies below the screen.</summary>
    public void CoverAll()
    {
        PointNoMore();
        CreateCover(0, -540, 0, 0);
    }

    /// <summary>Lets everything be touched again.</summary>
    public void PointNoMore()
    {
        if (mTutorialCover.Exists()) DestroyCover();
        if (mTutorialArrow.Exists()) DestroyArrow();
        if (heldView.Exists()) heldView.Enabled = true;
        heldView = null;
    }

    private static (Vector2 Centre, Vector2 Size) AreaOf(SceneObject part)
    {
        var rect = part.AddRect();
        var centre = UIManager.GetMaskPanel(1)!.ToLocal(part.ToWorld(new(rect.Centre, 0)));
        return (new(centre.X, centre.Y), rect.Size + new Vector2(12));
    }

    /// <param name="way">Where the arrow looks.</param>
    private void Aim(Vector2 centre, Vector2 size, Vector2 way)
    {
        var tip = centre - way * (size / 2 - new Vector2(ArrowOverlap));
        CreateArrow(tip.X, tip.Y, 1, 1);
        mTutorialArrow!.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(-way.X, way.Y));
    }

    private static void Speak(int person, string text, Action? closed)
    {
        var talk = UIManager.Open<UIMessageSystemTalkManager>()!.GetMessageSystemTalkController();
        var character = CCharacterData.GetData(person);
        bool hasPicture = character.mImageBodyTexturePath is not null && character.mImageBodyTextureAlphaPath is not null;
        talk.SetMessageType(hasPicture ? UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT : UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_ON);
        talk.AddMessage(text);
        talk.SetFuncClose(closed);
        talk.SetCharacter(person);
    }

    private static void Destroy(ref SceneObject? item, string complaint)
    {
        if (!item.Exists()) SystemLog.OutputLogError(complaint);
        else item.Destroy();
        item = null;
    }
}
