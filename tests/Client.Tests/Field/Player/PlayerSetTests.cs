/// <summary>A skill can switch to the next saved set of gear.</summary>
public sealed class PlayerSetTests : PlayerTest
{
    const long Blade = 9, Hat = 8;

    static readonly SkillInstance Change = new(new SkillItemElement { trigger = SkillItemElement.SkillTrigger.AVATAR_SET });

    readonly Dictionary<int, EquipSetSaveRequest> _kept = [];
    readonly EquipListResponsePacket _worn = new();

    public PlayerSetTests()
    {
        server.Answer<EquipSetEquipRequest>(request =>
        {
            if (!_kept.TryGetValue(request.setNo, out var set))
                return new EquipSetEquipResponse { result = ServerApiResult.GAMEAPIRESULT_FAIL };
            if (request.isEquipOnly)
                set.equipItemList.CopyTo(_worn.inEquipItemList, 0);
            else
                set.avatarItemList.CopyTo(_worn.avatarItemList, 0);
            return new EquipSetEquipResponse { result = ServerApiResult.GAMEAPIRESULT_OK };
        });
        server.Answer<EquipSetSaveRequest>(request =>
        {
            _kept[request.setNo] = request;
            return new EquipSetSaveResponse { result = ServerApiResult.GAMEAPIRESULT_OK };
        });
        _worn.inEquipItemList[(int)EquipListResponsePacket.EquipParts.Right] = Blade;
        _worn.avatarItemList[(int)EquipListResponsePacket.AvatarParts.Head] = Hat;
        server.Answer<EquipListRequestPacket>(_ => _worn)
            .Answer<EquipSetLoadRequest>(request =>
            {
                var reply = new EquipSetLoadResponse();
                if (_kept.TryGetValue(request.setNo, out var set))
                {
                    set.equipItemList.CopyTo(reply.equipItemList, 0);
                    set.avatarItemList.CopyTo(reply.avatarItemList, 0);
                }
                return reply;
            })
            .Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { maxSplit = 1 })
            .Answer<LerningSkillLoadRequest>(_ => new LerningSkillLoadResponsePacket())
            .Answer<JobStrageRequest>(_ => new JobStrageRespons())
            .Answer<BuffExListRequestPacket>(_ => new BuffExListResponsePacket { BuffEx = [] });
    }

    [Fact]
    public void EquipmentSetSkillCyclesThroughAllSets()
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
        // The current gear is saved as the first set before the second set is equipped, so that it is not lost.
        Assert.Equal([(1, Blade), (2, 0), (3, 0)], _kept.Values.Select(set => (set.setNo, set.equipItemList.Sum())));
        Assert.All(Heard<EquipSetEquipRequest>(), request => Assert.True(request is { isEquipOnly: true, isAvatarOnly: false }));
    }

    // A set may contain only gear, only a costume, or only a name. Switching to it must not take off the gear or costume that it does not
    // contain.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EquipmentSetWithoutGearOrCostumeKeepsWornGearOrCostume(bool isAvatar)
    {
        _kept[1] = new(1, "", isAvatar ? [7] : null, isAvatar ? null : [7]);
        _kept[2] = new(2, "Only a name", null, null);
        for (var i = 0; i < 3; i++)
        {
            if (isAvatar)
                own.StartChangeAvatarSet();
            else
                own.StartChangeEquipSet(Change);
            Play(1);
        }
        Assert.Equal((Blade, Hat), (_worn.inEquipItemList.Sum(), _worn.avatarItemList.Sum()));
        Assert.Equal(7, (isAvatar ? _kept[1].equipItemList : _kept[1].avatarItemList).Sum());
    }

    [Fact]
    public void PlayerIsToldWhenSetItemCannotBeEquipped()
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
            .Any(line => line.Active && line.GetBelow<Text>()!.Value == "not whole");
    }

    [Fact]
    public void OtherSkillsDoNotChangeEquipmentSet()
    {
        own.StartChangeEquipSet(new(new SkillItemElement()));
        Play(1);
        Assert.Empty(Heard<EquipSetEquipRequest>());
    }
}
