/// <summary>
/// Checks how combat messages are decoded from hand-written hexadecimal bytes, above all fields
/// that are optional or missing at the end. Read expands two abbreviations and passes the text to
/// PacketBytes. Numbers are big-endian, and a seat number is split: its low byte comes first in the
/// message and its high byte much later.
/// </summary>
public class CombatPacketsTests
{
    /// <summary>
    /// X stands for the vector (1, 0, 0) as three floats and 0s for a zero vector.
    /// </summary>
    static T Read<T>(string bytes) where T : Packet, new() =>
        PacketBytes.Read<T>(bytes.Replace("X", "3F800000 00000000 00000000").Replace("0s", "00000000 00000000 00000000"));

    [Theory]
    [InlineData("05 00000007 00000064 1E 01 01 02 03 06 01 02", 7, 100)]
    [InlineData("05 00000007 00000064 1E 01 01 02 03 06 01 02 FFFFFFFFFFFFFFFE 0000000200000003", 0x2_0000_0003, -2)]
    public void LargeDamageAndAreaNumbersAreReadFromEndOfHitMessage(string bytes, long area, long damage)
    {
        // The first row ends after the high seat bytes, so area 7 and damage 0x64 = 100 count. In
        // the second row the trailing 64-bit values replace both, and FFFFFFFFFFFFFFFE gives -2.
        var hit = Read<HitSkillResponsePacket>(bytes);
        Assert.Equal((new SeatNo(0x105), new SeatNo(0x206), area, damage, 30),
            (hit.inHitSeatNumber, hit.res_owner_seat_no, hit.inHitAreaNo, hit.inDamage, hit.inHitHpPercent));
    }

    [Theory]
    [InlineData("05 00000007 X 0s 00 01 01 00 01", true)]
    [InlineData("05 00000007 X 0s 01 0001 0002 0003 01 01 00 01", true)]
    [InlineData("05 00000007 X 0s 00 01", false)]
    public void OptionalAnglesInSkillMessageDoNotAffectOtherFields(string bytes, bool isPreferred)
    {
        // The byte after the vectors tells whether three 16-bit angles follow. The last row lacks
        // the preference flags, which are then read as false, while its final 01 still completes
        // seat 0x105.
        var skill = Read<InvokeSkillResponsePacket>(bytes);
        Assert.Equal((new SeatNo(0x105), Vector3.UnitX, isPreferred, isPreferred), (skill.inSeatNumber, skill.inTarget, skill.targetPostSelected, skill.force_prefer));
    }

    [Theory]
    [InlineData("00", 0, 0)]
    [InlineData("01 41200000 FF6A 0000", 10, -1.5f)]
    public void StatusMessageContainsWalkingSpeedOnlyOfInvisibleCharacters(string hiding, float rest, float rate)
    {
        var speeds = string.Concat(Enumerable.Repeat("00000000", 6));
        // The rate is a signed 16-bit number in hundredths: FF6A is -150 and gives -1.5. After
        // flag 00 these fields are absent, and the values behind them must still be read
        // correctly.
        var packet = Read<CharBufMinimumPacket>($"05 {speeds} {hiding} {speeds} 01 3F800000");
        Assert.Equal((new SeatNo(0x105), rest, rate, 1), (packet.seatNo, packet.info.hide_restTime, packet.info.hide_walkRate, packet.info.weaponRate_restTime));
    }

    [Fact]
    public void StatusEffectMessageIncludesBlockedSkills()
    {
        // Two blocked skills follow the count: 7 for 1 second and 8 for 3 seconds. The longest
        // time is therefore 3.
        var info = Read<CharConditionPacket>("05 3F800000 00000000 00000000 00000000 40000000 01 00000000 00000002 00000007 3F800000 00000008 40400000 40800000").info;
        Assert.Equal((1, 2, 3, 4), (info.stun_restTime, info.silence_restTime, info.longest_restrict_skill_rest_time, info.antiHeal_restTime));
        // A default value has never been filled from a message and must still answer without
        // failing.
        Assert.False(default(FieldPlayerControllerInfo.ConditionInfo).is_sealed_skill);
    }

    [Fact]
    public void StatusMessageOfOldServerIsReadWithoutLevelAdjustment()
    {
        var total = Read<CharacterBuffAffectInfoResponsePacket>("0000000000000005 0000000000000000 00000003 00000004").total;
        Assert.Equal((5, 3, 4, false), (total.addMHP, total.addStr, total.addInt, total.hasBeforeValue));
        // The message ends before the unadjusted values, so they take over the totals 3 and 4.
        Assert.Equal((3, 4), (total.beforeAdjustLevelAddStr, total.beforeAdjustLevelAddInt));
    }
}
