using System.Runtime.CompilerServices;

/// <summary>What players can call out of the fog.</summary>
public sealed class UserRaidData : DataParseRecordDicAbstract<int, UserRaidElement>
{
    public override bool Create(byte[]? bytes) => Create("UserRaids", bytes, reader => reader.ReadInt(), ReadElement, raid => raid.raid_id);

    public UserRaidElement? Find(int raid_id) => FindInternal(raid_id);
}

public sealed class UserRaidElement : ITableRecord
{
    public int raid_id, field_no;

    /// <summary>For so many seconds it can be fought, and for so many its reward waits.</summary>
    public int limit_time, reward_time;

    /// <summary>Who is fought. The first one has to fall.</summary>
    public int mob_no, mob_no2, mob_no3;

    /// <summary>Where the way out opens in the end, and where the person with the reward stands.</summary>
    public Vector3 portal_pos, reward_pos;
    public float reward_rot;

    /// <summary>What everybody gets who helped.</summary>
    public UserRaidTotalRewardInfo total_reward;

    /// <summary>What comes for the places, by who did most. The last one is for all others.</summary>
    public UserRaidRankingRewardInfo ranking_reward1, ranking_reward2, ranking_reward3, ranking_reward4;

    /// <summary>What the player who called it gets besides.</summary>
    public UserRaidUseCharaRewardInfo use_chr_reward;

    /// <summary>How the way into it looks; empty for the usual way.</summary>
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

    // All that belongs together stands in one column.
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
