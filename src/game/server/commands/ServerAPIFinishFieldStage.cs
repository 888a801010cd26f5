namespace Quorel;

/// <summary>Tells how a stage ended and what the player brought home. The items are given by a command of their own.</summary>
public sealed class ServerAPIFinishFieldStage() : ServerAPI<TessilProtocolV1FinishFieldStageResult>("finish_field_stage")
{
    public string user_play_field_stage_id = "";
    public uint field_stage_id;
    public bool is_clear;
    public int get_exp;
    public int get_money;
    public UserItem[] get_items = [];
    public bool want_get_delta_user_items;
    public string last_modify_id = "";
    public long last_modify_utime;
    public FinishFieldStageMinigameScore minigame = new();
}

[SavedRecord]
public sealed class TessilProtocolV1FinishFieldStageResult
{
    public bool is_finished;
    public int add_exp;
    public int add_money;
    public UserItem[] added_items = [];
    public TessilProtocolV1CheckAndGetUserItemsResult? delta_items;
    public FinishFieldStageMinigameResponse minigame = new();
}
