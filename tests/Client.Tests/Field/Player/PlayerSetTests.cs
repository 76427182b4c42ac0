/// <summary>A skill changes into the next set of equipment.</summary>
public sealed class PlayerSetTests : PlayerTest
{
    static readonly SkillInstance change = new(new SkillItemElement { trigger = SkillItemElement.SkillTrigger.AVATAR_SET });

    readonly HashSet<int> kept = [1];

    public PlayerSetTests()
    {
        server.Answer<EquipSetEquipRequest>(request => new EquipSetEquipResponse
        {
            result = kept.Contains(request.setNo) ? ServerApiResult.GAMEAPIRESULT_OK : ServerApiResult.GAMEAPIRESULT_FAIL,
        });
        server.Answer<EquipSetSaveRequest>(request =>
        {
            kept.Add(request.setNo);
            return new EquipSetSaveResponse { result = ServerApiResult.GAMEAPIRESULT_OK };
        });
        server.Answer<EquipListRequestPacket>(_ => new EquipListResponsePacket())
            .Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { maxSplit = 1 })
            .Answer<LerningSkillLoadRequest>(_ => new LerningSkillLoadResponsePacket())
            .Answer<JobStrageRequest>(_ => new JobStrageRespons())
            .Answer<BuffExListRequestPacket>(_ => new BuffExListResponsePacket { BuffEx = [] });
    }

    [Fact]
    public void EachIsMadeOnceAndTheFirstFollowsTheLast()
    {
        var numbers = new List<int>();
        for (var i = 0; i < 4; i++)
        {
            own.StartChangeEquipSet(change);
            own.StartChangeEquipSet(change);
            Play(1);
            numbers.Add(own.useEquipSetNo);
        }
        Assert.Equal([2, 3, 1, 2], numbers);
        Assert.Equal([2, 3], Heard<EquipSetSaveRequest>().Select(request => request.setNo));
        Assert.All(Heard<EquipSetEquipRequest>(), request => Assert.True(request is { isEquipOnly: true, isAvatarOnly: false }));
    }

    [Fact]
    public void OtherSkillsChangeNothing()
    {
        own.StartChangeEquipSet(new(new SkillItemElement()));
        Play(1);
        Assert.Empty(Heard<EquipSetEquipRequest>());
    }
}
