namespace Quorel;

/// <summary>What is said when a spirit has become this form.</summary>
public abstract class CSpiritEvolutionText : Table<CSpiritEvolutionText.SSpiritEvolutionText>
{
    public static TableRows<SSpiritEvolutionText> mSpiritEvolutionTextStructDic => Rows;

    public struct SSpiritEvolutionText
    {
        public int mSPIRIT_EVOLUTION_ID;
        public string? mSpiritEvolution;
    }
}
