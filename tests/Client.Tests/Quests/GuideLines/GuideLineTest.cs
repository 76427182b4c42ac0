using static GuideLineElement;

/// <summary>Base class for tests with guide lines, which are series of steps that lead players from quest to quest.</summary>
public abstract class GuideLineTest : QuestTest
{
    protected static GuidelineManager Guide => GameSystem.inst.guideLineManager;

    protected static void Groups(params GuideLineGroupElement[] groups) => Tables.guideLineGroupData.Fill(groups);

    protected static void Steps(params byte[][] steps) => Assert.True(Tables.guideLineData.Create(TableFile.Write(steps)));

    /// <summary>Returns the bytes of one step of a guide line, as stored in the table's file.</summary>
    protected static byte[] Step(int id, ConditionType condition, int conditionId, TargetType target = TargetType.Npc, int targetId = 0,
        int group = 1, string more = "", string fields = "", int skip = 0)
    {
        using var writer = new BinaryStreamWriter();
        writer.WriteInt(id);
        writer.WriteString(fields, isLongLen: false);
        writer.WriteByte((byte)target);
        writer.WriteInt(targetId);
        writer.WriteByte((byte)NPCType.Quest);
        foreach (var number in (float[])[1, 2, 3])
            writer.WriteFloat(number);
        foreach (var part in (byte[])[255, 128, 0])
            writer.WriteByte(part);
        writer.WriteByte((byte)condition);
        writer.WriteInt(conditionId);
        writer.WriteString("", isLongLen: false);
        writer.WriteString($"Step {id}", isLongLen: false);
        writer.WriteInt(skip);
        writer.WriteByte(0);
        writer.WriteString(more, isLongLen: false);
        writer.WriteByte(0);
        writer.WriteInt(group);
        return writer.ToBytes();
    }
}
