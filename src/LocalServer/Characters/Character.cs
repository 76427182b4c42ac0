using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A character as it is kept. Whoever changes one saves it.</summary>
public sealed class Character
{
    [JsonIgnore] public int No;
    [JsonIgnore] public long Account;
    [JsonIgnore] public string Name = "";

    public int Sex, Face, Hair, HairColor, SkinColor;
    public int Job = 1, JobLevel = 1, JobExp;
    public int Level = 1;
    public long Exp, Money;

    /// <summary>What lies in the bank.</summary>
    public long Savings;
    public int StatusPoints, Str = 1, Int = 1, Vit = 1, Men = 1, Dex = 1;

    /// <summary>Keeps from others how strong it is.</summary>
    public bool HidesPower;

    /// <summary>What it had reached in its other jobs, and which jobs are open to it.</summary>
    public Dictionary<int, JobRecord> Jobs = [];

    /// <summary>None for as much as it can have.</summary>
    public int? Hp, Sp;

    public int Field;
    public int Channel = 1;
    public Vector3 Position;
    public Vector3 Rotation;

    /// <summary>Which animal it rides; 0 while it walks.</summary>
    public int Mount;

    /// <summary>Where it returns to.</summary>
    public int HomeField, HomeEntrance;

    /// <summary>The unique numbers of the items that it wears.</summary>
    public Dictionary<EquipListResponsePacket.EquipParts, long> Worn = [];

    /// <summary>What it keeps to be worn later, by the numbers of the sets.</summary>
    public Dictionary<int, SavedSet> Sets = [];

    public int[] Achievements = [];

    /// <summary>The achievements whose rewards it has not taken yet.</summary>
    public HashSet<int> Unclaimed = [];

    /// <summary>What it has taken for many achievements.</summary>
    public HashSet<int> GroupRewards = [];

    /// <summary>How often it has done what achievements ask for.</summary>
    public Dictionary<int, int> Slain = [];

    /// <summary>Its changes of name, the latest last.</summary>
    public List<NameChange> Names = [];

    public DateTimeOffset LastVisit, BonusEnd;

    /// <summary>The quests that it has accepted, and how many of each target it has defeated.</summary>
    public Dictionary<int, int[]> Quests = [];

    /// <summary>The quests that it has done, and on which day last.</summary>
    public Dictionary<int, DateOnly> DoneQuests = [];

    /// <summary>What it learned beside the skills of its job.</summary>
    public List<int> Skills = [];

    /// <summary>The lessons of the game that it is through with.</summary>
    public HashSet<int> Lessons = [];

    /// <summary>Takes money in, as far as it can hold that.</summary>
    public void AddMoney(long money, Server server) => Money = Math.Min(Money + money, Math.Max(MostMoney(server), Money));

    public static long MostMoney(Server server) => server.Tables.constData.GetValue("MoneyMax", 0L);
}

public sealed record NameChange(DateTimeOffset Time, string Before, string After);

public sealed record SavedSet(string Name, long[] Equipment, long[] Costume);

public sealed class JobRecord
{
    public int Exp;
    public int MasterSkill;
    public bool IsOpen;
}
