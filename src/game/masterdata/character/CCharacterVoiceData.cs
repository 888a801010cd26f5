namespace Quorel;

/// <summary>The voices in which characters and spirits speak.</summary>
public static class CCharacterVoiceData
{
    /// <summary>In the order of the common sounds from COMMON_SE_VOICE_01 on.</summary>
    public enum CHARACTER_VOICE { MALE_CHILD, MALE_ADULT, FEMALE_CHILD, FEMALE_ADULT, MAX }
}
