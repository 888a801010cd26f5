namespace Quorel;

/// <summary>What a spirit says after a power-up.</summary>
public abstract class CSpiritPowerUpText : Table<CSpiritPowerUpText.SSpiritPowerUpText>
{
    public static TableRows<SSpiritPowerUpText> mSpiritPowerUpTextStructDic => Rows;

    public struct SSpiritPowerUpText
    {
        public int mSPIRIT_POWER_UP_ID;
        public string? mSpiritPowerUp1;

        /// <summary>When luck has doubled the experience.</summary>
        public string? mSpiritSpecialPowerUp1;
    }
}
