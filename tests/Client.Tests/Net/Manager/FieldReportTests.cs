/// <summary>
/// Checks which combat reports NetManager sends, when it holds them back, and how their bodies are
/// laid out in bytes. Sent runs an action and lists the packet IDs that FakeServer recorded
/// meanwhile, with no frame needed. The switches for damage and for invalid play decide what gets
/// through. The static play flag and the shared constants are reset in Dispose, because the byte
/// layout depends on one of those constants.
/// </summary>
public class FieldReportTests : GameTest
{
    readonly FakeServer _server;
    readonly NetManager _net;

    public FieldReportTests()
    {
        _server = new();
        _net = NetManager.inst;
        _net.isLogined = true;
        SceneManager.invalidGamePlay = false;
    }

    public override void Dispose()
    {
        SceneManager.invalidGamePlay = false;
        GlobalResources.instance.constData.Clear();
        base.Dispose();
    }

    string Sent(Action report)
    {
        // Earlier requests are dropped, so the result shows just what this action sent.
        _server.Received.Clear();
        report();
        return string.Join(' ', _server.Received.Select(request => request.packetId));
    }

    string Hits() => Sent(() =>
    {
        _net.SendAttack(1, 2, 3, 4, default, default, 5);
        _net.SendDefense(1, 2, 3, 4, default, default, isAllyHit: false);
        _net.SendDefense(1, 2, 3, 4, default, default, isAllyHit: true);
        _net.SendSummonMobAttack(1, 2, 3, 4, 5, default, default, 6);
        _net.SendSummonMobDefense(1, 2, 3, 4, 5, default, default, isAllyHit: false);
    });

    [Fact]
    public void ReceivedEnemyHitsAreNotReportedWhileDamageIsDisabled()
    {
        // The IDs follow the order of the calls in Hits. Disabled damage drops the hit taken from
        // an enemy (the first 41) and the one taken by the summoned monster (32816), but keeps the
        // ally hit and both attacks. Invalid play drops all five.
        Assert.Equal("42 41 41 32819 32816", Hits());
        _net.isDamageAnnul = true;
        Assert.Equal("42 41 32819", Hits());
        SceneManager.invalidGamePlay = true;
        Assert.Equal("", Hits());
    }

    /// <summary>
    /// A second period of 3 seconds leaves the running 5 seconds alone unless forced, so at 4
    /// seconds damage is still off. A longer one extends the time even without force, as 4 after 2
    /// does at 3 seconds. A forced 0 ends it almost at once. The end is announced exactly once.
    /// </summary>
    [Theory]
    [InlineData(5, 3, false, 4, true)]
    [InlineData(5, 3, true, 4, false)]
    [InlineData(2, 4, false, 3, true)]
    [InlineData(5, 0, false, 4, true)]
    [InlineData(5, 0, true, 0.1, false)]
    public void NewDamageFreeTimeShortensCurrentOneOnlyWhenForced(float first, float second, bool isForce, double after, bool isOff)
    {
        var ended = 0;
        Action count = () => ended++;
        NetManager.DamageAnnulEnded += count;
        _net.SpecifiedSecondDamageAnnul(first, false);
        _net.SpecifiedSecondDamageAnnul(second, isForce);
        GameLoop.Step(after);
        GameLoop.Step(0.01);
        Assert.Equal((isOff, isOff ? 0 : 1), (_net.isDamageAnnul, ended));
        NetManager.DamageAnnulEnded -= count;
    }

    /// <summary>
    /// Numbers are written with the highest byte first, and 3F800000 is the float 1. The area ID
    /// 0x2_0000_0003 is cut to its low 32 bits here. The 16-bit value 0x0405 is split: 05 comes
    /// early and 04 follows after the first vector. SummonHitRequestPacket splits 0x0607 in this
    /// way instead and writes 0405 whole at the end.
    /// </summary>
    public static TheoryData<RequestPacket, string> Bodies => new()
    {
        { new HitAttackRequestPacket(1, 0x2_0000_0003, 0x0405, 1, Vector3.UnitX, Vector3.UnitY, 6), "00000003 05 3F800000 00000001 X 04 Y 00000006" },
        { new HitDefenseRequestPacket(1, 2, 0x0405, 1, Vector3.UnitX, Vector3.UnitY), "00000002 05 3F800000 00000001 X 04 Y" },
        { new SummonAttackRequestPacket(1, 2, 0x0607, 0x0405, 1, Vector3.UnitX, Vector3.UnitY, 8), "00000002 05 07 3F800000 00000001 X 04 06 Y 00000008" },
        { new SummonHitRequestPacket(1, 2, 0x0607, 0x0405, 1, Vector3.UnitX, Vector3.UnitY), "00000002 07 3F800000 00000001 X 06 Y 0405" },
        { new CastSpellRequestPacket(1, Vector3.UnitX, Vector3.UnitY, true), "00000001 X Y 01" },
        { new InvokeSkillRequestPacket(1, Vector3.UnitX, Vector3.UnitY, true) { invokeTime = 2 }, "00000001 X Y 01 0000000000000002" },
        { new AutoHuntChangeStatusRequest(2), "02" },
        { new MoveDetailRequestPacket(Vector3.UnitX, Vector3.UnitY), "X Y" },
        { new JumpRequestPacket(1, 0, Vector3.UnitY), "3F800000 00000000 Y" },
        { new RollingRequestPacket(Vector3.UnitX, Vector3.UnitY), "X Y" },
        { new AdjustMoveRequestPacket(1, Vector3.UnitX, Vector3.UnitY, false), "00000001 X Y 00" },
    };

    [Theory]
    [MemberData(nameof(Bodies))]
    public void CombatReportsMatchServerFormat(RequestPacket request, string bytes)
    {
        var codec = Codec.Writer();
        request.Body(codec);
        // X and Y are not hex digits, so they cannot collide with the data. Blanks go last,
        // because the inserted vectors contain some too.
        bytes = bytes.Replace("X", "3F800000 00000000 00000000").Replace("Y", "00000000 3F800000 00000000").Replace(" ", "");
        Assert.Equal(bytes, Convert.ToHexString(codec.Written));
    }

    [Fact]
    public void LongAttackAreaIdsAreSentCompletely()
    {
        // With this constant the ID is written in full. The recorded request was read back from
        // bytes, so a cut ID would arrive here as 3.
        GlobalResources.instance.constData.Fill(["ClientConst_CollisionLongMode", "True"]);
        _net.SendAttack(1, 0x2_0000_0003, 3, 4, default, default, 5);
        Assert.Equal(0x2_0000_0003, Assert.IsType<HitAttackRequestPacket>(_server.Received[^1]).hitAreaNo);
    }
}
