using System.Runtime.CompilerServices;

/// <summary>Table of the raids that players can open by using an item.</summary>
public sealed class UserRaidData : DataParseRecordDicAbstract<int, UserRaidElement>
{
    public override bool Create(byte[]? bytes) => Create("UserRaids", bytes, reader => reader.ReadInt(), ReadElement, raid => raid.raid_id);

    public UserRaidElement? Find(int raid_id) => FindInternal(raid_id);
}

public sealed class UserRaidElement : ITableRecord
{
    public int raid_id, field_no;

    /// <summary>Duration of the fight in seconds, and seconds for which players can then claim their reward.</summary>
    public int limit_time, reward_time;

    /// <summary>IDs of the raid's monsters. The first one is the boss that has to be defeated.</summary>
    public int mob_no, mob_no2, mob_no3;

    /// <summary>Position of the exit that opens at the end, and of the NPC who gives the rewards.</summary>
    public Vector3 portal_pos, reward_pos;
    public float reward_rot;

    /// <summary>Reward for every player who took part.</summary>
    public UserRaidTotalRewardInfo total_reward;

    /// <summary>Rewards by position in the damage ranking. The last one is for all remaining positions.</summary>
    public UserRaidRankingRewardInfo ranking_reward1, ranking_reward2, ranking_reward3, ranking_reward4;

    /// <summary>Additional reward for the player who opened the raid.</summary>
    public UserRaidUseCharaRewardInfo use_chr_reward;

    /// <summary>Visual effect of the portal that leads to the raid; empty for the default one.</summary>
    public string portal_effect = "";

    public void Fields(RecordCodec c)
    {
        c.I32(ref raid_id);
        c.SkipStr8();
        c.I32(ref field_no, "Fields");
        c.I32(ref limit_time);
        c.I32(ref reward_time);
        c.I32(ref mob_no, "Monsters");
        c.Vector(ref portal_pos);
        c.Vector(ref reward_pos);
        One(c, ref total_reward, (c, ref reward) =>
        {
            c.I32(ref reward.exp);
            c.I32(ref reward.jexp);
            c.I32(ref reward.money);
        });
        One(c, ref ranking_reward1, Places);
        One(c, ref ranking_reward2, Places);
        One(c, ref ranking_reward3, Places);
        One(c, ref ranking_reward4, Thing);
        c.F32(ref reward_rot);
        c.Skip(40);
        c.Str8(ref portal_effect, "portal effects");
        c.I32(ref mob_no2, "Monsters");
        c.I32(ref mob_no3, "Monsters");
        c.Skip(80);
        One(c, ref use_chr_reward, (c, ref reward) =>
        {
            c.I32(ref reward.exp);
            c.I32(ref reward.jexp);
            c.I32(ref reward.money);
            c.I32(ref reward.itemID, "Items");
            c.I32(ref reward.num);
        });
    }

    // Reads several values that share one column of the table.
    static void One<T>(RecordCodec c, ref T value, RecordCodec.Part<T> part, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        T[] only = [value];
        c.Each(only, part, name);
        value = only[0];
    }

    static void Places(RecordCodec c, ref UserRaidRankingRewardInfo reward)
    {
        c.I32(ref reward.min_rank);
        c.I32(ref reward.max_rank);
        Thing(c, ref reward);
    }

    static void Thing(RecordCodec c, ref UserRaidRankingRewardInfo reward)
    {
        c.I32(ref reward.itemID, "Items");
        c.I32(ref reward.num);
    }
}

public struct UserRaidTotalRewardInfo
{
    public int exp, jexp, money;
}

public struct UserRaidRankingRewardInfo
{
    public int min_rank, max_rank, itemID, num;
}

public struct UserRaidUseCharaRewardInfo
{
    public int exp, jexp, money, itemID, num;
}
