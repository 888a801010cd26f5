namespace Quorel;

/// <summary></summary>
public abstract class CSpiritPowerUpText : Table<CSpiritPowerUpText.SSpiritPowerUpText>
{
    public static TableRows<SSpiritPowerUpText> mSpiritPowerUpTextStructDic => Rows;

    public struct SSpiritPowerUpText
    {
        public int mSPIRIT_POWER_UP_ID;
        public string? mSpiritPowerUp1;
        public string? mSpiritSpecialPowerUp1;
    }
}
