namespace Quorel;

/// <summary></summary>
public abstract class CSpiritEvolutionText : Table<CSpiritEvolutionText.SSpiritEvolutionText>
{
    public static TableRows<SSpiritEvolutionText> mSpiritEvolutionTextStructDic => Rows;

    public struct SSpiritEvolutionText
    {
        public int mSPIRIT_EVOLUTION_ID;
        public string? mSpiritEvolution;
    }
}
