using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineSanctuary;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// What the player can do in every place of the sanctuary: look at the plots, shorten their time, and go elsewhere by the buttons
/// and the menu bar.
/// </summary>
internal abstract class SanctuaryDistrictManager(SanctuaryPlace place)
{
    /// <summary>Seconds that one use of the player's hourglass takes off a plot's time.</summary>
    protected const int ShortenedSeconds = 1800;

    /// <summary>Seconds until a window stands still, so that something in it can be pointed at.</summary>
    private const float SettlingTime = 0.4f;

    protected readonly SanctuarySlotController[] mSlots = new SanctuarySlotController[3];
    private UIButtonController? mUIButtonControllerReturn, mUIButtonControllerWorld;

    /// <summary>What a tutorial does next, and the seconds until then.</summary>
    private Action? mNext;
    private float mNextTime;

    public SanctuaryPlace Place { get; } = place;

    /// <summary>Whether everything has been loaded and put up.</summary>
    public bool IsBuilt => mPrefabSetting is not null;

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    protected static long Now => ServerInfoManager.Instance.present_utime;

    /// <summary>The item that shortens the time.</summary>
    protected static int Hourglass => CItemDefine.GetData((int)CItemDefine.ITEM_ENUM.REDUCTION_MID).mItemId;

    /// <summary>The place itself, from <see cref="Initialize"/> on.</summary>
    protected SceneObject mPrefabSetting { get; private set; } = null!;

    protected TutorialManager mTutorialManager { get; } = new();

    /// <summary>The player is here for the first time and is led by the hand.</summary>
    protected bool mIsTutorial { get; set; }

    protected UIStatusBarController? mUIStatusBarController { get; private set; }

    protected UIMenuBarController? mUIMenuBarController { get; private set; }

    /// <summary>The plot that the player works on.</summary>
    protected SanctuarySlotController mSelected { get; set; } = null!;

    /// <summary>Asks for everything that the place needs.</summary>
    public virtual void LoadResource()
    {
        ResourceLoader.Load(Place.Template);
        EffectResourceManager.Load(Place.Air);
        UIManager.RequestTemplate(SanctuarySlotController.TimeTemplate, stays: true);
        UIManager.Load(UI_CALL_DEFINITION.ITEM_HINT);
        TutorialManager.Load();
    }

    /// <summary>Builds the place.</summary>
    /// <param name="isEvent">Only to be looked at.</param>
    public virtual void Initialize(SceneObject root, bool isEvent)
    {
        mPrefabSetting = ResourceLoader.Instantiate(Place.Template, Place.Template[(Place.Template.LastIndexOf('/') + 1)..], root);
        var camera = mPrefabSetting.Find("Main Camera")!;
        camera.GetOrAdd<CameraAspectRatioController>();
        EffectManager.SetCamera(camera);
        for (int i = 0; i < mSlots.Length; i++)
        {
            var slot = mSlots[i] = mPrefabSetting.Find(Place.Plots + i)!.Add<SanctuarySlotController>();
            slot.Initialize(Place, i, mIsTutorial, isEvent);
            slot.SetFuncButtonShortcutTime(() =>
            {
                if (IsLessonBusy) return;
                mSelected = slot;
                SetStateTimeItem();
            });
        }
        mSelected = mSlots[0];
        if (isEvent) return;
        mUIStatusBarController = UIManager.GetStatusBar().Get<UIStatusBarController>();
        mUIStatusBarController?.SetFuncOpen(SetStateOtherUI);
        mUIStatusBarController?.SetFuncClose(SetStateWait);
    }

    /// <summary>The tutorial speaks, or is about to point at something: a touch on a plot or its clock would get ahead of it.</summary>
    protected bool IsLessonBusy { get; private set; }

    /// <summary>Lets the player in.</summary>
    public abstract void Begin();

    public virtual void UpdateGame()
    {
        if (mNext is null) return;
        mNextTime -= Clock.FrameTime;
        if (mNextTime > 0) return;
        var next = mNext;
        mNext = null;
        next();
    }

    /// <summary>Hears the time again after the game has slept.</summary>
    public abstract void ResumeTime();

    public void SetButtons(UIButtonController back, UIButtonController world)
    {
        mUIButtonControllerReturn = back;
        mUIButtonControllerWorld = world;
    }

    public virtual void SetMenuBarController(UIMenuBarController menu_bar_controller)
    {
        mUIMenuBarController = menu_bar_controller;
        menu_bar_controller.Initialize(
            new(SetStateOtherUI), new(Resumption), ChangeTownInUI, static () => { }, static () => { }, false);
    }

    /// <summary>Gives the place back to the player.</summary>
    protected abstract void SetStateWait();

    /// <summary>A window that isn't the place's own has the player.</summary>
    protected abstract void SetStateOtherUI();

    /// <summary>Asks whether the player uses up an hourglass.</summary>
    protected abstract void SetStateTimeItem();

    protected virtual void Resumption() => SetStateWait();

    /// <summary>Asks the server for the time and lets the plots count down by it.</summary>
    protected void SetNowTime(Action? then = null) => Player.NetworkRequestHello(() =>
    {
        foreach (var slot in mSlots) slot.HearTime();
        then?.Invoke();
    });

    /// <summary>Switches the ways out, and what stands in the status bar.</summary>
    protected void SetEnableUI(bool active)
    {
        mUIButtonControllerReturn?.SetInteractable(active);
        mUIButtonControllerWorld?.SetInteractable(active && !Milestone.IsWorldShut());
        mUIStatusBarController?.SetButtonsInteractable(active);
    }

    protected void SetEnableShortcuts(bool active)
    {
        foreach (var slot in mSlots) slot.SetButtonShortcutTimeInteractable(active);
    }

    protected UIWindowDialog01Controller AskForHourglass(Action consume)
    {
        SetEnableUI(false);
        SetEnableShortcuts(false);
        var dialog = UIManager.Open<UIWindowDialog01Manager>()!.GetWindowDialog01Controller();
        dialog.AskToConsume(UI_TEXT_DIALOG_01_TIME_SHORTCUT, Hourglass, consume);
        dialog.SetFuncButtonRightCancel(SetStateWait);
        return dialog;
    }

    /// <summary>Uses an hourglass for the chosen plot, unless it has grown while the player was thinking.</summary>
    protected void ProcessShortcutTime()
    {
        var slot = mSelected;
        if (slot.IsTimeOver)
        {
            UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller()
                .Tell(UIManager.GetCommonUIText(Place.NoNeed), SetStateWait);
            SetStateOtherUI();
            return;
        }
        Player.NetworkRequestConsumeUserItems([new() { item_id = Hourglass, num = 1 }], () =>
        {
            var plot = slot.Plot;
            slot.Plot = plot with { TimeEnd = plot.TimeEnd - ShortenedSeconds };
            SetStateWait();
        });
    }

    /// <summary>Opens pages of a tutorial one after the other.</summary>
    protected void Explain(CTutorialData.TUTORIAL_TYPE first, int count, Action then)
    {
        SetEnableUI(false);
        IsLessonBusy = true;
        mTutorialManager.PointNoMore();
        // The dialog that is just being answered closes first.
        Later(0, () =>
        {
            // A lesson needn't use every page that it has room for.
            if (CTutorialData.mTutorialDataStructDic.ContainsKey((int)first)) mTutorialManager.Open(first, GoOn, false);
            else GoOn();
        });

        void GoOn()
        {
            IsLessonBusy = false;
            if (count > 1) Explain(first + 1, count - 1, then);
            else then();
        }
    }

    /// <summary>Leaves only a plot to be touched.</summary>
    protected void PointAt(SanctuarySlotController slot) => PointLater(() =>
    {
        var centre = Camera.Main.WorldToCanvasPoint(slot.Object.Position + new Vector3(0, 0.45f, 0));
        mTutorialManager.PointAt(new Vector2(centre.X, centre.Y), new(230, 240));
    });

    /// <summary>Leaves only a part of a window to be touched, as soon as the window stands still.</summary>
    protected void PointAt(Func<SceneObject?> part) => PointLater(() =>
    {
        if (part() is { } target) mTutorialManager.PointAt(target);
    });

    /// <summary>The tutorial's last words: only the way back is left.</summary>
    protected void PointAtWayOut()
    {
        SetEnableUI(true);
        PointAt(() => mUIButtonControllerReturn?.Object);
    }

    private void PointLater(Action point)
    {
        // Until then nothing can be touched.
        mTutorialManager.CoverAll();
        IsLessonBusy = true;
        Later(SettlingTime, () =>
        {
            IsLessonBusy = false;
            mTutorialManager.PointNoMore();
            point();
        });
    }

    private void Later(float seconds, Action action)
    {
        mNext = action;
        mNextTime = seconds;
    }

    /// <summary>Goes where the player has pointed on the town map.</summary>
    private void ChangeTownInUI(
        DefineScene.SCENE next_scene, int next_town_id, int villager_anchor_id, SANCTUARY_DISTRICT next_sanctuary)
    {
        if (next_scene != DefineScene.SCENE.SANCTUARY || next_sanctuary != Place.District)
        {
            TownMapManager.GoTo(next_scene, next_town_id, villager_anchor_id, next_sanctuary);
            return;
        }
        UIManager.Close(UI_CALL_DEFINITION.TOWN_MAP);
        Resumption();
    }
}
