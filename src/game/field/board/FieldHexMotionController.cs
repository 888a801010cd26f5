namespace Quorel;

/// <summary>
/// Shows what a hex means to the player at the moment. The looks of hexes that can be reached pulse, each a little later than
/// the one before it, so that a wave runs outward from the player.
/// </summary>
public sealed class FieldHexMotionController : Component
{
    /// <summary>How much later in its round a hex pulses for each step from the player.</summary>
    private const float Delay = 0.1f;

    private static readonly string[] looks =
    [
        "hex_Default",
        "hex_Player_Wait", "hex_Player_Origin", "hex_Player_OriginWait", "hex_Player_Move", "hex_Player_MoveWait",
        "hex_Enemy_Wait", "hex_Enemy_Attack", "hex_Enemy_AttackWait",
        "hex_Gather_Wait", "hex_Gather_Attack", "hex_Gather_AttackWait",
        "hex_Skill_Range", "hex_Skill_Attack", "hex_Skill_AttackWait",
        "hex_Treasure_Wait", "hex_Treasure_Move", "hex_Treasure_MoveWait",
        "hex_Clear_Wait", "hex_Clear_Move", "hex_Clear_MoveWait",
        "hex_Trap_Wait", "hex_Trap_Move", "hex_Trap_MoveWait",
        "hex_Warp_Wait", "hex_Warp_Move", "hex_Warp_MoveWait",
    ];

    private UIAnimator? mAnimator;

    /// <summary>What a hex shows: whose it is, and whether it is at rest, in reach or chosen.</summary>
    public enum HEX_MOTION_STATE
    {
        DEFAULT,
        PLAYER_WAIT,
        PLAYER_ORIGIN,
        PLAYER_ORIGIN_WAIT,
        PLAYER_MOVE,
        PLAYER_MOVE_WAIT,
        ENEMY_WAIT,
        ENEMY_ATTACK,
        ENEMY_ATTACK_WAIT,
        GATHER_WAIT,
        GATHER_ATTACK,
        GATHER_ATTACK_WAIT,
        SKILL_RANGE,
        SKILL_ATTACK,
        SKILL_ATTACK_WAIT,
        TREASURE_WAIT,
        TREASURE_MOVE,
        TREASURE_MOVE_WAIT,
        CLEAR_WAIT,
        CLEAR_MOVE,
        CLEAR_MOVE_WAIT,
        TRAP_WAIT,
        TRAP_MOVE,
        TRAP_MOVE_WAIT,
        WARP_WAIT,
        WARP_MOVE,
        WARP_MOVE_WAIT,
    }

    public HEX_MOTION_STATE State { get; private set; }

    public void Initialize() => mAnimator = Get<UIAnimator>();

    /// <summary>Shows a look, which goes on if it is there already.</summary>
    public void Show(HEX_MOTION_STATE state)
    {
        State = state;
        mAnimator?.Play(looks[(int)state]);
    }

    /// <summary>Shows a look from its beginning.</summary>
    public void Restart(HEX_MOTION_STATE state) => ShowAt(state, 0);

    /// <summary>Shows the look of a hex in reach, in step with the others as far away.</summary>
    public void ShowMoving(HEX_MOTION_STATE state, int distance) => ShowAt(state, 1 - Delay * distance);

    private void ShowAt(HEX_MOTION_STATE state, float time)
    {
        State = state;
        mAnimator?.Play(looks[(int)state], 0, time);
    }
}
