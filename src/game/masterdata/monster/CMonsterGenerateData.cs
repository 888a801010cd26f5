/*
 * Holds the timing of a monster hole and up to seven monsters with their chances. Attributes bind
 * each column by itself: the interval is at least 1, and only the first monster may not be left
 * out. Faults then looks at the pairs together, which no attribute on a single column can do.
 */
namespace Quorel;

/// <summary>When monster holes let which monsters out.</summary>
public abstract class CMonsterGenerateData : Table<CMonsterGenerateData.SMonsterGenerateData>
{
    public static TableRows<SMonsterGenerateData> mMonsterGenerateDataStructDic => Rows;

    public struct SMonsterGenerateData : ICheckedRow
    {
        public int mMONSTER_GENERATE_ID;

        /// <summary>Turns from one monster to the next.</summary>
        [Within(1)] public int mIntervalTurnCount;

        /// <summary>The turn from which on the hole rests.</summary>
        [Within(0)] public int mLimitTurnCount;

        // The first also comes where the draw hits none.
        [RefersTo<CMonsterData>] public int mMonsterId1;
        [Within(0, 100)] public int mMonsterProb1;
        [RefersTo<CMonsterData>, OrNone] public int mMonsterId2;
        [Within(0, 100)] public int mMonsterProb2;
        [RefersTo<CMonsterData>, OrNone] public int mMonsterId3;
        [Within(0, 100)] public int mMonsterProb3;
        [RefersTo<CMonsterData>, OrNone] public int mMonsterId4;
        [Within(0, 100)] public int mMonsterProb4;
        [RefersTo<CMonsterData>, OrNone] public int mMonsterId5;
        [Within(0, 100)] public int mMonsterProb5;
        [RefersTo<CMonsterData>, OrNone] public int mMonsterId6;
        [Within(0, 100)] public int mMonsterProb6;
        [RefersTo<CMonsterData>, OrNone] public int mMonsterId7;
        [Within(0, 100)] public int mMonsterProb7;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Each chance may be fine alone and the row still wrong: seven chances of 20 all lie
            // within 0 and 100, yet make 140. So all pairs go to Chances.Fit in one call, and a
            // new pair of columns must be added here too.
            bool fits = Chances.Fit(
                (mMonsterId1, mMonsterProb1), (mMonsterId2, mMonsterProb2), (mMonsterId3, mMonsterProb3),
                (mMonsterId4, mMonsterProb4), (mMonsterId5, mMonsterProb5), (mMonsterId6, mMonsterProb6),
                (mMonsterId7, mMonsterProb7));
            // One fault stands for the whole row, under the first chance, whichever pair caused
            // it.
            if (!fits) yield return (nameof(mMonsterProb1), Chances.Fault);
        }
    }
}
