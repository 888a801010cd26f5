using static Quorel.CCommonSoundDefine;

namespace Quorel;

/// <summary>The marks by which the player sees what can be reached, struck and feared. Chosen hexes are set before looks.</summary>
public partial class FieldHexManager
{
    public void SetHexStatesNormal()
    {
        foreach (var hex in mListHexController) hex.SetStateNormal();
    }

    /// <summary>Shows where the player may go and what there is to strike.</summary>
    /// <param name="dictionary_movable_hex">The hexes in reach with the steps to them.</param>
    public void SetHexStatesCanMove(int player_initial_hex_id, Dictionary<int, int> dictionary_movable_hex, List<int> list_attack_hex)
    {
        for (int id = 0; id < mListHexController.Count; id++)
        {
            var hex = mListHexController[id];
            if (id == player_initial_hex_id) hex.SetPlayerOrigin();
            else if (list_attack_hex.Contains(id)) hex.SetAttackTarget();
            else if (dictionary_movable_hex.TryGetValue(id, out int distance)) hex.SetStateCanMove(distance);
            else hex.SetStateNormal();
        }
    }

    /// <summary>Shows how far a skill reaches and whom it hits.</summary>
    public void SetHexStatesSkillExtent(List<int> list_skill_target_hex, List<int> list_skill_extent_hex)
    {
        for (int id = 0; id < mListHexController.Count; id++)
        {
            var hex = mListHexController[id];
            if (list_skill_target_hex.Contains(id)) hex.SetSkillTarget();
            else if (list_skill_extent_hex.Contains(id)) hex.SetSkillRange();
            else hex.SetStateNormal();
        }
    }

    public void SetSelectedHex(int hex_id)
    {
        for (int id = 0; id < mListHexController.Count; id++) Select(id, id == hex_id);
    }

    public void SetListSelectedHex(List<int> list_selected_hex)
    {
        for (int id = 0; id < mListHexController.Count; id++) Select(id, list_selected_hex.Contains(id));
    }

    public void ResetSelectedHex()
    {
        foreach (var hex in mListHexController) hex.mIsSelected = false;
    }

    /// <summary>Marks where the enemies could strike in their next phase.</summary>
    public void SetDangerHex()
    {
        var danger = new HashSet<int>();
        foreach (var enemy in mEnemyManager?.mListEnemyAppearedController ?? [])
        {
            foreach (var (hex, _) in Around(enemy.mHexId, enemy.mMove + 1, onlyEnabled: true)) danger.Add(hex);
        }
        for (int id = 0; id < mListHexController.Count; id++)
        {
            mListHexController[id].RemoveDanger();
            if (danger.Contains(id)) mListHexController[id].SetDanger();
        }
    }

    private void Select(int hex_id, bool isSelected)
    {
        mListHexController[hex_id].mIsSelected = isSelected;
        if (isSelected) SoundManager.PlaySE(COMMON_SOUND_ENUM.COMMON_SE_CURSOR_02);
    }
}
