/// <summary>Claims the reward for completing a given number of achievements or quests in one group.</summary>
public sealed class AchieveClearCountAddRewardGainRequest(int reward_id) : RequestPacket
{
    public int reward_id = reward_id;

    public override void Body(Codec c) => c.I32(ref reward_id);
}

public sealed class AchieveClearCountAddRewardGainResponse : ResultResponsePacket;

public sealed class AchieveClearCountAddRewardListRequest : EmptyRequestPacket;

/// <summary>Already claimed rewards for completing a given number of achievements or quests.</summary>
public sealed class AchieveClearCountAddRewardListResponse : ResponsePacket
{
    public AchieveClearCountAddRewardInfo[]? achieve_clear_count_add_reward_infoS = [];

    public override void Body(Codec c) => c.List32(ref achieve_clear_count_add_reward_infoS, (c, ref info) =>
    {
        c.I32(ref info.rewardID);
        c.Bool(ref info.gainFlag);
    });

    public struct AchieveClearCountAddRewardInfo
    {
        public int rewardID;
        public bool gainFlag;
    }
}
