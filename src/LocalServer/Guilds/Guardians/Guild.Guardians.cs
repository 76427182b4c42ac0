using static GuildGuardianFacilityElement;

namespace LocalServer;

public sealed partial class Guild
{
    public List<Guardian> Guardians = [];

    /// <summary>Number of the guardian that was summoned last.</summary>
    public long LastGuardian;

    /// <summary>Kinds of guardians that the guild has ever had, by their monster numbers.</summary>
    public HashSet<int> KnownGuardians = [];

    /// <summary>Items that members have delivered for each guardian that can be summoned: item numbers with amounts.</summary>
    public Dictionary<int, Dictionary<int, int>> Deliveries = [];

    /// <summary>Experience of the facilities that help the guild's guardians.</summary>
    public Dictionary<eType, long> Facilities = [];

    /// <summary>Amount of an item that was delivered for a guardian.</summary>
    public int Delivered(int guardian, int item) => Deliveries.GetValueOrDefault(guardian)?.GetValueOrDefault(item) ?? 0;
}

/// <summary>A guardian in its den.</summary>
public sealed class Guardian
{
    public long Uid;
    public int Monster;
    public long Exp;

    /// <summary>Whether this is the guardian that the guild has appointed to represent it.</summary>
    public bool IsAppointed;

    // Training points spent on each value.
    public int Hp, Atk, MAtk, Def, MDef, Hit;

    /// <summary>The guardian in the form that messages use.</summary>
    public GuardianData Told() => new()
    {
        uid = Uid, mob_no = Monster, exp = Exp, taking_state = IsAppointed ? 1 : 0, mhp = Hp, atk = Atk, matk = MAtk, def = Def, mdef = MDef, cri = Hit,
    };
}
