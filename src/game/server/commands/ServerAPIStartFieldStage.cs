namespace Quorel;

/// <summary>Tells that the player sets out to a stage.</summary>
public sealed class ServerAPIStartFieldStage() : ServerAPI<TessilProtocolV1StartFieldStageResult>("start_field_stage")
{
    public uint field_stage_id;
}

[SavedRecord]
public sealed class TessilProtocolV1StartFieldStageResult
{
    /// <summary>The number of this play, to be told at its end.</summary>
    public string user_play_field_stage_id = "";

    public uint field_stage_type;
    public uint minigame_id;
}
