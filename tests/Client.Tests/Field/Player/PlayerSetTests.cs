/// <summary>A skill changes into the next set of equipment.</summary>
public sealed class PlayerSetTests : PlayerTest
{
    static readonly SkillInstance Change = new(new SkillItemElement { trigger = SkillItemElement.SkillTrigger.AVATAR_SET });

    readonly Dictionary<int, EquipSetSaveRequest> _kept = [];
    readonly EquipListResponsePacket _worn = new();

    public PlayerSetTests()
    {
        server.Answer<EquipSetEquipRequest>(request => new EquipSetEquipResponse
        {
            result = _kept.ContainsKey(request.setNo) ? ServerApiResult.GAMEAPIRESULT_OK : ServerApiResult.GAMEAPIRESULT_FAIL,
        });
        server.Answer<EquipSetSaveRequest>(request =>
        {
            _kept.Add(request.setNo, request);
            return new EquipSetSaveResponse { result = ServerApiResult.GAMEAPIRESULT_OK };
        });
        _worn.inEquipItemList[(int)EquipListResponsePacket.EquipParts.Right] = 9;
        server.Answer<EquipListRequestPacket>(_ => _worn)
            .Answer<EquipSetLoadRequest>(request =>
            {
                var reply = new EquipSetLoadResponse();
                _kept.GetValueOrDefault(request.setNo)?.equipItemList.CopyTo(reply.equipItemList, 0);
                return reply;
            })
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
            own.StartChangeEquipSet(Change);
            own.StartChangeEquipSet(Change);
            Play(1);
            numbers.Add(own.useEquipSetNo);
        }
        Assert.Equal([2, 3, 1, 2], numbers);
        // What was worn at first is the first set, and not lost to the second.
        Assert.Equal([(1, 9), (2, 0), (3, 0)], _kept.Values.Select(set => (set.setNo, set.equipItemList.Sum())));
        Assert.All(Heard<EquipSetEquipRequest>(), request => Assert.True(request is { isEquipOnly: true, isAvatarOnly: false }));
    }

    [Fact]
    public void ThePlayerHearsOfPiecesThatStayOff()
    {
        StringTable.SetNotWhole = "not whole";
        server.Answer<EquipSetEquipRequest>(request => new EquipSetEquipResponse
        {
            result = ServerApiResult.GAMEAPIRESULT_OK,
            failList = request.setNo == 3 ? [new() { eqIndex = EquipSetEquipFailInfo.EquipIndex.Index_Weapon1 }] : [],
        });
        own.StartChangeEquipSet(Change);
        Play(1);
        Assert.False(IsTold());
        own.StartChangeEquipSet(Change);
        Play(1);
        Assert.True(IsTold());

        static bool IsTold() => InformTextWindow.instance.Object.FindDeep("parentTrans")!.Children
            .Any(line => line.Active && line.Get<Text>()!.Value == "not whole");
    }

    [Fact]
    public void OtherSkillsChangeNothing()
    {
        own.StartChangeEquipSet(new(new SkillItemElement()));
        Play(1);
        Assert.Empty(Heard<EquipSetEquipRequest>());
    }
}
