/*
 * Runs a chest through closed, opening and opened, and holds what was drawn for it. Initialize
 * fetches the data, registers the actions and settles the trap; SetHexController names the hex to
 * close. SetStateOpening plays an action and asks for OPENING, after which OnStep drives
 * ProcessOpening until it closes the hex and moves on to OPENED. GetTrapEnemyId uses up a list
 * filled beforehand, whereas GetDropItemId draws anew at each call.
 */
using static Quorel.CCharacterActionEnum;

namespace Quorel;

/// <summary>
/// A chest on the board. Whether it is a trap, and who would jump out, is drawn when the board is built; the find when it is
/// opened. An opened chest keeps its hex closed.
/// </summary>
public sealed class FieldTreasureBoxController : Component
{
    private const int TrapEnemies = 5;

    /// <summary>Who jumps out, in this order.</summary>
    public readonly List<int> mListTrapEnemyId = [];

    public CFieldTreasureBoxData.SFieldTreasureBoxData mTreasureBoxData;
    /// <summary>
    /// The outcome of the draw for this chest; the flag of the same name in mTreasureBoxData only
    /// tells whether it may be a trap at all.
    /// </summary>
    public bool mIsTrap;

    private readonly StateManager<TREASURE_BOX_STATE> mStateManager = new();
    private ActionController mActionController = null!;
    private List<string?> mListActionPath = [];
    private FieldHexController? mHexController;

    public enum TREASURE_BOX_STATE
    {
        CLOSED,
        OPENING,
        OPENED,
    }

    public void Initialize(int treasure_box_id)
    {
        mTreasureBoxData = CFieldTreasureBoxData.GetData(treasure_box_id);
        mActionController = Object.Add<ActionController>();
        mActionController.Init();
        mListActionPath = ResourceLoader.ResourceLoaderTreasure.GetTreasureBoxActionPathAll(treasure_box_id);
        mActionController.AddActions(mListActionPath);
        if (!mTreasureBoxData.mIsTrap) return;
        // The roll runs from 0 to 99, so a probability of 30 makes a trap on 0 to 29. The enemies
        // are drawn even if the roll fails, so a filled list does not prove a trap.
        mIsTrap = Dice.Range(0, 100) < mTreasureBoxData.mTreasureTrapProb;
        DecideTrapEnemyId();
    }

    public void SetHexController(FieldHexController hex_controller) => mHexController = hex_controller;

    public void SetStateOpening()
    {
        Play(mIsTrap ? CHARACTER_ACTION.NO : CHARACTER_ACTION.YES);
        mStateManager.SetNextState(TREASURE_BOX_STATE.OPENING);
    }

    public bool IsOpened() => mStateManager.GetStateEnum() == TREASURE_BOX_STATE.OPENED;

    /// <summary>Takes the next of those who jump out of a trap.</summary>
    public int GetTrapEnemyId()
    {
        if (mListTrapEnemyId.Count == 0)
        {
            SystemLog.OutputLogError("罠出現エネミーが決定できていません.");
            return -1;
        }
        int id = mListTrapEnemyId[0];
        mListTrapEnemyId.RemoveAt(0);
        return id;
    }

    /// <summary>Draws what is in the chest; -1 for nothing.</summary>
    public int GetDropItemId()
    {
        ref readonly var box = ref mTreasureBoxData;
        return Drops.Draw(
            (box.mTreasureItemId1, box.mTreasureItemProb1), (box.mTreasureItemId2, box.mTreasureItemProb2),
            (box.mTreasureItemId3, box.mTreasureItemProb3), (box.mTreasureItemId4, box.mTreasureItemProb4),
            (box.mTreasureItemId5, box.mTreasureItemProb5));
    }

    protected override void OnCreated()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(TREASURE_BOX_STATE.CLOSED, static () => { });
        mStateManager.RegistState(TREASURE_BOX_STATE.OPENING, ProcessOpening);
        mStateManager.RegistState(TREASURE_BOX_STATE.OPENED, static () => { });
        mStateManager.SetInitState(TREASURE_BOX_STATE.CLOSED);
    }

    protected override void OnStep() => mStateManager.Update();

    /// <summary>A trap springs at once, while its action still plays.</summary>
    private void ProcessOpening()
    {
        // Only the YES action holds the chest here. A trap plays NO, so it passes straight
        // through, as does a chest without a YES path.
        if (PathOf(CHARACTER_ACTION.YES) is { } opening && mActionController.IsPlayingAction(opening)) return;
        if (mHexController.Exists())
        {
            mHexController.SetEnable(false);
            mHexController.SetFlagTreasureBox(false);
        }
        // Comes last, so that the hex is already closed when IsOpened turns true.
        mStateManager.SetNextState(TREASURE_BOX_STATE.OPENED);
    }

    private void DecideTrapEnemyId()
    {
        ref readonly var box = ref mTreasureBoxData;
        int[] ids =
        [
            box.mTreasureMonsterId1, box.mTreasureMonsterId2, box.mTreasureMonsterId3,
            box.mTreasureMonsterId4, box.mTreasureMonsterId5, box.mTreasureMonsterId6,
        ];
        // Must keep the order of ids, since a chance belongs to the id at the same index.
        int[] chances =
        [
            box.mTreasureMonsterProb1, box.mTreasureMonsterProb2, box.mTreasureMonsterProb3,
            box.mTreasureMonsterProb4, box.mTreasureMonsterProb5, box.mTreasureMonsterProb6,
        ];
        mListTrapEnemyId.Clear();
        for (int i = 0; i < TrapEnemies; i++) mListTrapEnemyId.Add(ids.GetByProbability(chances));
    }

    private void Play(CHARACTER_ACTION action)
    {
        if (PathOf(action) is { } path) mActionController.Play(path);
    }

    /// <summary>
    /// The enum value is the index into the path list, so the list must follow the order of
    /// CHARACTER_ACTION. An index past the end, or the empty list before Initialize, gives null,
    /// and nothing is played.
    /// </summary>
    private string? PathOf(CHARACTER_ACTION action) => mListActionPath.ElementAtOrDefault((int)action);
}
