public sealed class OthersJourneyTests : JourneyTest
{
    public OthersJourneyTests()
    {
        Run(MakeCharacter("Juniper"));
        LogIn();
        Until(() => IsPlaying, "field");
    }

    static List<FieldPlayerController> Others => SceneManager.opcManager.opcList;

    Guest Visit(string name) => new(Server, name, (condition, what) => Until(condition, what));

    [Fact]
    public void AnotherPlayerComesWalksAndGoes()
    {
        var guest = Visit("Suli");
        Until(() => Others.Count == 1 && Others[0].avatarObject.Exists(), "other player");
        var other = Others[0];
        Assert.Equal(("Suli", guest.No, 5), (other.playerName, other.playerNo, other.avatarDisplay.face_id_org));

        var goal = guest.Entry.inPos - new Vector3(3, 0, 0);
        guest.Send(new MoveDetailRequestPacket(goal, default));
        Until(() => other.moveDirection != Vector3.Zero, "step");
        Until(() => Vector3.Distance(other.Transform.Position, goal) < 0.5f, "arrival", seconds: 5);

        guest.Leave();
        Until(() => Others.Count == 0, "farewell", seconds: 5);
    }

    [Fact]
    public void ACrowdIsShownOnlyInPart()
    {
        Net.opcDispMaxCount = 3;
        for (var n = 0; n < 5; n++)
            Visit($"Guest{n}");
        for (var n = 0; n < 120; n++)
        {
            Step();
            Assert.InRange(Others.Count, 0, 3);
        }
        Assert.Equal(3, Others.Count);
    }

    [Fact]
    public void MonstersStandInTheFieldWithTheirModels()
    {
        const int dewbell = 1;
        using var writer = new BinaryStreamWriter();
        new MonsterElement { monster_no = dewbell, msh_name = "monster/dewbell/dewbell" }.Fields(new Writer(new MonsterData(), writer));
        var kinds = TableFile.Write([writer.ToBytes()]);
        GlobalResources.instance.monsterData.Create(kinds);
        Server.Tables.monsterData.Create(kinds);
        var near = Player.Transform.Position + new Vector3(5, 0, 0);
        var monster = OnServer!.Field.Spawn(new() { monster_no = dewbell, respawn_begin = near, respawn_end = near });
        Until(() => SceneManager.mobManager.spownMonsterList is [{ avatarObject: not null }], "monster");
        var shown = SceneManager.mobManager.spownMonsterList[0];
        Assert.Equal(monster!.Seat, shown.seatId);
        Assert.InRange(Vector3.Distance(near, shown.Transform.Position), 0, 1);
        OnServer.Field.Remove(monster);
        Until(() => SceneManager.mobManager.spownMonsterList.Count == 0, "end of the monster", seconds: 5);
    }

    /// <summary>Leaves the lists that are kept converted empty.</summary>
    sealed class Writer(DataAbstract table, BinaryStreamWriter writer) : RecordWriter(table, writer)
    {
        protected override string Text(string? value, bool isLong, string? refersTo, string name) => base.Text(value ?? "", isLong, refersTo, name);
    }
}
