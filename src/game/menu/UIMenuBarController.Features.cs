/*
 * Describes the bar's icons and features as data and moves a feature through its life. A press on
 * an icon calls Begin, which asks for windows, pictures and atlases and enters LOADING.
 * ProcessLoading waits for the loader, sets the atlases up, enters the feature's own state and
 * runs its opener, whose result ProcessFeature then invokes on each step. The opener hands Leave
 * to the feature's manager; Leave clears mFeature, and the next ProcessFeature takes that as the
 * sign to show the icons again. The news alone goes round this path.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CQuestEnum.QUEST_STATUS;
using static Quorel.CQuestEventDefine;
using static Quorel.CUiEtcAtlasData;
using static Quorel.DefineUI;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel;

/// <summary>What lies behind the icons: how each feature is prepared, begun, stepped and left.</summary>
public sealed partial class UIMenuBarController
{
    /// <summary>
    /// The town map can end in two ways and so gets two callbacks: Leave for plain closing,
    /// LeaveByMap for a chosen destination. The returned Update delegate also keeps the manager
    /// reachable through mFeatureStep.
    /// </summary>
    private static readonly Feature map = new(MENU_BAR_STATE.MAP, [TOWN_MAP, TOWN_MAP_VILLAGER], [], static bar =>
    {
        var manager = new TownMapManager();
        manager.Initialize(new(bar.Leave), bar.LeaveByMap);
        manager.OpenTownMap();
        return manager.Update;
    });

    private static readonly Feature item = new(MENU_BAR_STATE.ITEM,
        [ITEM_SHOPPING, ITEM_CONFIRMATION, ITEM_HINT, SORT_FILTER], [], static bar =>
    {
        var manager = new ItemShopWindowManager();
        manager.Initialize(new(bar.Leave));
        // The manager is the one of the item shop; this call is what sets it up for the menu bar.
        manager.SetItemHave(true);
        return manager.Update;
    });

    private static readonly Feature quest = new(MENU_BAR_STATE.QUEST,
        [QUEST_LIST, EVENT_LIST, SORT_FILTER], [UI_ATLAS.ICON_CHARACTER], static bar =>
        {
            var manager = new QuestListManager();
            manager.SetClosedFunc(bar.Leave);
            manager.OpenQuestList();
            // A replay number counts once. It is handed over after the list has been opened and
            // then set back to -1, so that the next press on the icon opens the plain list.
            if (bar.mReplayQuestId >= 1) manager.SetRePlayParam(bar.mReplayQuestId);
            bar.mReplayQuestId = -1;
            // With null there is nothing to step from here; the bar only waits in the QUEST state
            // until Leave has run.
            return null;
        });

    private static readonly Feature status = new(MENU_BAR_STATE.PLAYER_STATUS, [PLAYER_STATUS], [], static bar =>
    {
        var manager = new PlayerStatusMenuManager();
        manager.Initialize(bar.Leave);
        manager.Open();
        return null;
    });

    private static readonly Feature spirit = new(MENU_BAR_STATE.SPIRIT_MENU,
        [SPIRIT_TOP, SPIRIT_ORGANIZE_SELECT_DECK, SPIRIT_ORGANIZE_SELECT_SPIRIT, SPIRIT_LIST, SPIRIT_POWER_UP_TOP,
            SPIRIT_POWER_UP_STAGE, SPIRIT_EVOLUTION_TOP, SPIRIT_EVOLUTION_SELECT_ORIGINAL, SPIRIT_EVOLUTION_STAGE],
        [UI_ATLAS.ICON_SPIRIT], static bar =>
        {
            var manager = new SpiritMenuManager();
            manager.Initialize();
            manager.SetFuncClosed(bar.Leave);
            // The tutorial is asked for before the top page opens, and the flag is dropped at once
            // so that later visits run without it.
            if (bar.mIsSpiritTutorial) manager.SetTutorialMode();
            bar.mIsSpiritTutorial = false;
            manager.SetStateTop();
            return manager.UpdateGame;
        });

    private static readonly Feature villager = new(MENU_BAR_STATE.VILLAGER,
        [NPC_LIST, NPC_STATUS, WATCH_2D, NPC_3DWATCH], [UI_ATLAS.ICON_CHARACTER], static bar =>
        {
            var manager = new NpcMenuManager();
            manager.Initialize();
            manager.SetFuncClosed(bar.Leave);
            manager.OpenVillagerList();
            return manager.Update;
        });

    private static readonly Feature pictureBook = new(MENU_BAR_STATE.PICTURE_BOOK,
        [PICTURE_BOOK_TOP, PICTURE_BOOK_CATALOG, PICTURE_BOOK_CONTENT_ITEM, PICTURE_BOOK_CONTENT_MONSTER,
            PICTURE_BOOK_CONTENT_RECIPE, PICTURE_BOOK_CONTENT_FURNITURE, PICTURE_BOOK_CONTENT_EGG, PICTURE_BOOK_CONTENT_HOME,
            PICTURE_BOOK_CONTENT_SPIRIT, NPC_3DWATCH, WATCH_2D, EVENT_LIST],
        [UI_ATLAS.ICON_SPIRIT, UI_ATLAS.ICON_RECIPE, UI_ATLAS.ICON_MONSTER], static bar =>
        {
            var manager = new PictureBookTopManager();
            manager.SetFuncClosed(bar.Leave);
            manager.SetStateTop();
            // After a replayed spirit talk the book goes on from its top page to the spirits.
            // CheckRePlayQuest only begins the feature, so the player's flag must still stand when
            // loading has ended.
            if (Player.IsReplaySpiritTalk()) manager.SetStateSpirit();
            return manager.UpdateGame;
        }, LoadCatalogPictures);

    private static readonly Feature friend = new(MENU_BAR_STATE.FRIEND,
        [FRIEND_MENU, FRIEND_CARD, FRIEND_ICON_LIST, FRIEND_SKIN_LIST, SORT_FILTER, SPIRIT_STATUS],
        [UI_ATLAS.ICON_CHARACTER, UI_ATLAS.ICON_SPIRIT, UI_ATLAS.FRIEND_CARD_SKIN], static bar =>
        {
            var manager = new FriendManager();
            manager.SetClosedFunc(bar.Leave);
            manager.OpenMenuByMenuBar();
            return null;
        });

    private static readonly Feature help = new(MENU_BAR_STATE.HELP,
        [HELP_MAIN, HELP_CONTACT, HELP_PASSWORD, HELP_OTHER, HELP_CREDIT], [], static bar =>
        {
            var manager = new HelpManager();
            manager.Initialize(bar.Leave);
            manager.SetStateMain();
            return null;
        });

    /// <summary>
    /// The order here is the order in the bar, and an icon's place is its index for OnClickIcon and
    /// UpdateListIcon. Static initialisers run from top to bottom, so the array must stay above
    /// spiritIcon, which searches it and finds 4 at present.
    /// </summary>
    private static readonly Icon[] icons =
    [
        new("Map", ICON_ETC.ICON_BUTTON_MAP, UI_TEXT_MAP, static bar => bar.Begin(map), static _ => Milestone.IsWorldShut()),
        new("Items", ICON_ETC.ICON_BUTTON_ITEM, UI_TEXT_ITEM, static bar => bar.Begin(item), static _ => false),
        new("Quests", ICON_ETC.ICON_BUTTON_QUEST, UI_TEXT_QUEST, static bar => bar.Begin(quest), static player => player.GetIsTrial()),
        new("Status", ICON_ETC.ICON_BUTTON_STATUS, UI_TEXT_STATUS, static bar => bar.Begin(status), static _ => false),
        new("Spirits", ICON_ETC.ICON_BUTTON_SPIRIT, UI_TEXT_SPIRIT, static bar => bar.Begin(spirit),
            static player => player.GetListSpiritStock().Count == 0),
        new("Villagers", ICON_ETC.ICON_BUTTON_VILLAGER, UI_TEXT_VILLAGERS, static bar => bar.Begin(villager), static _ => false),
        new("Book", ICON_ETC.ICON_BUTTON_PICUTRE_BOOK, UI_TEXT_PICTURE_BOOK, static bar => bar.Begin(pictureBook),
            static player => player.GetIsTrial()),
        new("Friends", ICON_ETC.ICON_BUTTON_FRIEND, UI_TEXT_FRIEND, static bar => bar.Begin(friend),
            static player => player.GetIsTrial() || StatusOf(player, QUEST_EVENT_ENUM.OPEN_FRIEND) != QUEST_COMPLETE),
        new("News", ICON_ETC.ICON_BUTTON_NOTICE, UI_TEXT_NOTICE, static bar => bar.OpenNotice(), static player => player.GetIsTrial()),
        new("Help", ICON_ETC.ICON_BUTTON_HELP, UI_TEXT_HELP, static bar => bar.Begin(help), static player => player.GetIsTrial()),
    ];

    /// <summary>Place of the spirits among the icons.</summary>
    private static readonly int spiritIcon = Array.FindIndex(icons, static icon => icon.Picture == ICON_ETC.ICON_BUTTON_SPIRIT);

    /// <summary>The feature that is being loaded or runs.</summary>
    private Feature? mFeature;

    /// <summary>Steps the running feature, if it needs that.</summary>
    private Action? mFeatureStep;

    /// <summary>
    /// Number of the quest to replay, carried from CheckRePlayQuest over the loading to the quest
    /// opener; -1 stands for none.
    /// </summary>
    private int mReplayQuestId = -1;
    /// <summary>
    /// Kept until the spirit opener consumes it or Initialize clears it.
    /// </summary>
    private bool mIsSpiritTutorial;

    /// <summary>
    /// Looked up anew at each use, so that no old manager is held; it has to exist by then.
    /// </summary>
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Lets the spirit menu run its tutorial the next time.</summary>
    public void SetSpiritTutorial() => mIsSpiritTutorial = true;

    /// <summary>
    /// Begins the quests without a press and without looking at the bar's state; it sets no replay
    /// number itself.
    /// </summary>
    public void ReOpenQuest() => Begin(quest);

    /// <summary>Opens the feature again from which the player left for a replay or a visit.</summary>
    /// <param name="openlist_action">Runs if there is one.</param>
    /// <returns>Whether there is one.</returns>
    public bool CheckRePlayQuest(Action? openlist_action)
    {
        int replayed = Player.GetReplayEventParam().mReplayQuestId;
        // The first reason that applies wins: a quest replay, then a spirit talk, then a visit to
        // a friend. Quest numbers count from 1 here, so 0 and below mean no replay.
        if (replayed >= 1)
        {
            // The number moves into the bar, and the player's record is replaced by a freshly
            // initialised one. With 12, for example, the quest opener later passes 12 to
            // SetRePlayParam.
            mReplayQuestId = replayed;
            var nothing = new PlayerReplayEventParameter();
            nothing.Initialize();
            Player.SetReplayEventParam(nothing);
            Begin(quest);
        }
        else if (Player.IsReplaySpiritTalk())
        {
            Begin(pictureBook);
        }
        else if (Player.IsVisitFriendHome())
        {
            Begin(friend);
        }
        else
        {
            return false;
        }
        // Runs as soon as loading has been asked for, not when the feature appears.
        openlist_action?.Invoke();
        return true;
    }

    /// <summary>
    /// Needs Initialize to have run, because that makes the state manager.
    /// </summary>
    private void Begin(Feature feature)
    {
        // ProcessLoading learns from this field what to open, so it is set before the state
        // changes.
        mFeature = feature;
        foreach (var window in feature.Windows) UIManager.Load(window);
        // All requests are made before LOADING is entered; one made later could miss the wait for
        // the loader.
        feature.LoadMore?.Invoke();
        foreach (var atlas in feature.Atlases) UIManager.AtlasManager.LoadStart(atlas);
        mStateManager!.SetNextState(MENU_BAR_STATE.LOADING);
        mOpenedDelegate?.Invoke();
    }

    private void ProcessLoading()
    {
        // Tried again on each step until the loader has nothing left to do.
        if (!ResourceLoader.IsEndAll()) return;
        if (mFeature is not { } feature)
        {
            SystemLog.OutputLogError("メニューバー UI の, 次に移行するべき状態の登録が不正です.");
            return;
        }
        // Second half of the LoadStart in Begin, possible only now that the atlases are there.
        foreach (var atlas in feature.Atlases) UIManager.AtlasManager.Setup(atlas);
        mStateManager!.SetNextState(feature.State);
        // Replaces the step of the feature before, also with null, so no old manager is stepped on
        // behalf of a new feature.
        mFeatureStep = feature.Begin(this);
    }

    /// <summary>
    /// Serves all states from MAP on; which feature is meant follows from mFeature alone.
    /// </summary>
    private void ProcessFeature()
    {
        // Leave only clears the field, and the return to the icons happens here. Because mFeature
        // is tested first, a step left over from a closed feature isn't run.
        if (mFeature is null) SetStateOpened();
        else mFeatureStep?.Invoke();
    }

    /// <summary>The running feature has closed.</summary>
    private void Leave()
    {
        mCloseDelegate?.Invoke();
        mFeature = null;
    }

    /// <summary>
    /// Tells mMapDecideDelegate where to go instead of calling mCloseDelegate; the bar itself
    /// returns to its icons as after Leave.
    /// </summary>
    private void LeaveByMap(
        DefineScene.SCENE scene, int town_id, int villager_anchor_id, DefineSanctuary.SANCTUARY_DISTRICT sunctuary)
    {
        mMapDecideDelegate?.Invoke(scene, town_id, villager_anchor_id, sunctuary);
        mFeature = null;
    }

    /// <summary>Shows the news; the bar stays open meanwhile.</summary>
    private void OpenNotice()
    {
        // Neither mFeature nor the state is touched, so there is nothing to load or step.
        mOpenedDelegate?.Invoke();
        // The lambda reads mCloseDelegate only when it runs, so it calls whichever delegate
        // Initialize has set last.
        LinkPages.Open(CLinkUrl.LINK_ENUM.INFO_SITE, () => mCloseDelegate?.Invoke());
    }

    /// <summary>
    /// Goes from the milestone to its row, from there to the quest that stands for it, and reads
    /// the player's status for that quest.
    /// </summary>
    private static CQuestEnum.QUEST_STATUS StatusOf(PlayerDataManager player, QUEST_EVENT_ENUM milestone) =>
        (CQuestEnum.QUEST_STATUS)player.GetQuestParamById(CQuestEventDefine.GetData((int)milestone).mQuestId).mStatus;

    /// <summary>The picture book shows eggs and houses with pictures of their own.</summary>
    private static void LoadCatalogPictures()
    {
        foreach (var land in CWorldLandData.mWorldLandDataStructDic.Values)
        {
            // Lands without a place in the book, such as number 0, and those of chapters not yet
            // open need no pictures.
            if (land.mCatalogNumber < 1 || !Chapter.IsOpen(land.mChapterId, land.mChapterIdEn)) continue;
            var pictures = CWorldLandResourceData.GetData(land.mLandResourceId);
            ResourceLoader.Load(pictures.mEggTexturePath);
            ResourceLoader.Load(pictures.mEggMaskTexturePath);
        }
        // Only a building with a catalogue number passes the test, and it then stands for its
        // further levels, which are loaded without a test of their own.
        foreach (var first in CTownBuildingData.mTownBuildingDataStructDic.Values)
        {
            if (first.mCatalogNumber < 1 || !Chapter.IsOpen(first.mChapterId, first.mChapterIdEn)) continue;
            foreach (var building in CTownBuildingData.LevelsFrom(first.mBUILDING_ID))
            {
                var pictures = CTownBuildingResourceData.GetData(building.mResourceId);
                // Unlike an egg's picture, a building's may be none, and so may its mask.
                MaskedPicture.Load(pictures.mIconResourcePath, pictures.mIconMaskResourcePath);
            }
        }
    }

    /// <param name="Name">What its object is called, behind "Menu_".</param>
    /// <param name="Press">What a press does while the bar is open.</param>
    /// <param name="IsBarred">Whether the player can't go there yet.</param>
    private sealed record Icon(string Name, ICON_ETC Picture, CCommonUiText.COMMON_UI_TEXT Label,
        Action<UIMenuBarController> Press, Func<PlayerDataManager, bool> IsBarred);

    /// <param name="Begin">Opens the feature when all is loaded, and gives what steps it.</param>
    /// <param name="LoadMore">Asks for what its windows don't ask for themselves.</param>
    private sealed record Feature(MENU_BAR_STATE State, UI_CALL_DEFINITION[] Windows, UI_ATLAS[] Atlases,
        Func<UIMenuBarController, Action?> Begin, Action? LoadMore = null);
}
