using System.Globalization;

/// <summary>Table of the missions in defence battles. Completed missions add to the score.</summary>
public sealed class DefenseMissionData : DataParseAllListAbstract<int, DefenseMissionElement>
{
    public override bool Create(byte[]? bytes) => Create("DefenseMission", bytes, ReadDefence, ReadElement, mission => mission.defenseId);

    public List<DefenseMissionElement> FindAllByDefenseID(int defenseId) => FindInternal(defenseId);
    public DefenseMissionElement? Find(int defenseId, int id) => FindInternal(defenseId).Find(mission => mission.id == id);

    static int ReadDefence(BinaryStreamReader reader)
    {
        reader.ReadInt();
        return reader.ReadInt();
    }
}

public sealed class DefenseMissionElement : ITableRecord
{
    /// <summary>When players can read the description of a mission: always, only after completing it, or never.</summary>
    public enum ShowType : byte { Always, Clear, Hide }

    public enum MissionType : byte
    {
        None,

        /// <summary>Complete if the main target has survived until the end.</summary>
        MustMission,

        /// <summary>Complete if `value2` monsters of type `value1` were defeated; 0 stands for any type.</summary>
        DefeatMob,

        /// <summary>Complete if the target in row `value1` of the monster table has at least `value2` percent of its health left.</summary>
        Defense,

        /// <summary>Complete if the missions `value1`, `value2` and `value3` are all complete.</summary>
        MultiMission,
    }

    int? _value1;

    public int id, defenseId;
    public string name = "";
    public ShowType showType;
    public MissionType missionType;
    public string value1Str = "", value2Str = "", value3Str = "";
    public int score;

    public int value1 => _value1 ??= Number(value1Str);
    public int value2 => Number(value2Str);
    public int value3 => Number(value3Str);

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref defenseId, "Defense");
        c.Str8(ref name, id, column: 1);
        c.U8(ref showType);
        c.U8(ref missionType);
        c.Str8(ref value1Str);
        c.Str8(ref value2Str);
        c.Str8(ref value3Str);
        c.I32(ref score);
        if (missionType == MissionType.DefeatMob)
            c.Refer(nameof(value1Str), "Monsters", [value1]);
    }

    static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
