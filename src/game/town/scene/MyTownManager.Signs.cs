using static Quorel.CQuestEventDefine;

namespace Quorel;

/// <content>What comes by itself: spirits that want to talk, and what is seen once a night.</content>
public sealed partial class MyTownManager
{
    private DateTime mDateTimePrev;
    private SceneObject? mObjectWork;

    /// <summary>Offers the talks of spirits that the player owns and hasn't heard.</summary>
    public void CheckSpiritTalk()
    {
        var offered = new List<int>();
        foreach (var talk in CSpiritTalkData.mSpiritTalkDataStructDic.Values)
        {
            if (mPlayerDataManager.IsSpiritTalkChecked(talk.mSPIRIT_TALK_ID)) continue;
            if (MayCome(talk.mSpiritId1) && MayCome(talk.mSpiritId2) && MayCome(talk.mSpiritId3)) offered.Add(talk.mSPIRIT_TALK_ID);
        }
        mUIButtonSpiritTalkController.SetStatus(offered);

        bool MayCome(int spirit)
        {
            if (spirit < 0) return true;
            var row = CSpiritData.GetData(spirit);
            return Chapter.IsOpen(row.mChapterId, row.mChapterIdEn) && mPlayerDataManager.CheckEvolutionAfterSpiritHave(spirit) >= 0;
        }
    }

    /// <summary>
    /// Lets those who beat the ogre see something at two o'clock in the morning, if the server was heard of in the hour before,
    /// in an even second.
    /// </summary>
    private void CheckOgre()
    {
        long heard = ServerInfoManager.Instance.last_server_utime;
        if (heard % 2 != 0 || TimeSupervision.GetDateTime(heard).Hour != 1) return;
        if (!Milestone.IsQuestComplete(QUEST_EVENT_ENUM.OGRE_DEAD)) return;
        var now = TimeSupervision.GetDateTime(TimeSupervision.GetUnixTime());
        if (now.Hour == 2 && mDateTimePrev.Hour == 1)
        {
            mObjectWork = EffectManager.Play(CEffectDefine.EFFECT_ENUM.MYTOWN_SUB);
            mObjectWork?.SetParent(mGroundTransform);
        }
        mDateTimePrev = now;
    }
}
