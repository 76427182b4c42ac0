using static GuildGuardianFacilityElement;

namespace LocalServer;

public sealed partial class Guild
{
    public List<Guardian> Guardians = [];

    /// <summary>Unique ID of the guardian that was summoned last.</summary>
    public long LastGuardian;

    /// <summary>Monster IDs of all kinds of guardians that the guild has ever had.</summary>
    public HashSet<int> KnownGuardians = [];

    /// <summary>Items that members have delivered for summoning guardians: for each guardian, item IDs with amounts.</summary>
    public Dictionary<int, Dictionary<int, int>> Deliveries = [];

    /// <summary>Experience of the facilities that help the guild's guardians.</summary>
    public Dictionary<eType, long> Facilities = [];

    /// <summary>Amount of an item that members have delivered for a guardian.</summary>
    public int Delivered(int guardian, int item) => Deliveries.GetValueOrDefault(guardian)?.GetValueOrDefault(item) ?? 0;
}

/// <summary>A guardian: a monster that a guild has summoned, and that defends its forts.</summary>
public sealed class Guardian
{
    public long Uid;
    public int Monster;
    public long Exp;

    /// <summary>Whether the guild has appointed this guardian to represent it.</summary>
    public bool IsAppointed;

    // Training points spent on each value.
    public int Hp, Atk, MAtk, Def, MDef, Hit;

    /// <summary>Converts the guardian to the format used in messages.</summary>
    public GuardianData Told() => new()
    {
        uid = Uid, mob_no = Monster, exp = Exp, taking_state = IsAppointed ? 1 : 0, mhp = Hp, atk = Atk, matk = MAtk, def = Def, mdef = MDef, cri = Hit,
    };
}
