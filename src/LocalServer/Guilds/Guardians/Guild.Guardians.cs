using static GuildGuardianFacilityElement;

namespace LocalServer;

public sealed partial class Guild
{
    public List<Guardian> Guardians = [];

    /// <summary>The number of the last guardian that came.</summary>
    public long LastGuardian;

    /// <summary>Every kind that has ever come, by its monster.</summary>
    public HashSet<int> KnownGuardians = [];

    /// <summary>What members have brought for each guardian that can be summoned: how many of which item.</summary>
    public Dictionary<int, Dictionary<int, int>> Deliveries = [];

    /// <summary>How far the facilities of its guardians are.</summary>
    public Dictionary<eType, long> Facilities = [];

    /// <summary>How much of an item is there for a guardian.</summary>
    public int Delivered(int guardian, int item) => Deliveries.GetValueOrDefault(guardian)?.GetValueOrDefault(item) ?? 0;
}

/// <summary>A guardian in its den.</summary>
public sealed class Guardian
{
    public long Uid;
    public int Monster;
    public long Exp;

    /// <summary>The one that stands for its guild.</summary>
    public bool IsAppointed;

    // The points that were spent on it.
    public int Hp, Atk, MAtk, Def, MDef, Hit;

    /// <summary>As messages tell of it.</summary>
    public GuardianData Told() => new()
    {
        uid = Uid, mob_no = Monster, exp = Exp, taking_state = IsAppointed ? 1 : 0, mhp = Hp, atk = Atk, matk = MAtk, def = Def, mdef = MDef, cri = Hit,
    };
}
