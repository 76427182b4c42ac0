/// <summary>When a player switches characters, nothing of the previous character is left in the game's memory.</summary>
public sealed class NextCharacterTests : FieldJourney
{
    const int Meadow = 10101, Bell = 3050011;

    /// <summary>Variables that each login sets before they are used, so that old values do no harm.</summary>
    static readonly string[] Renewed = ["GameSystem.inst.guideLineManager.", "GameSystem.inst.questData."];

    /// <summary>Path of the times at which bonuses end. They differ with each login, so only the bonuses themselves are compared.</summary>
    const string Ends = "PlayerController.inst.bonusEnds[";

    /// <summary>Prefix for values that the game holds after a logout, while no character is being played.</summary>
    const string Left = "left: ";

    /// <summary>Paths of variables that change from one frame to the next.</summary>
    readonly HashSet<string> _restless = [];

    [Fact]
    public void SwitchingCharactersLeavesNoDataOfPreviousOne()
    {
        var next = Chosen;
        var before = Make("Torvan");
        var first = Visit(next);
        var again = Visit(next);
        Enrich(before);
        var left = Visit(before, LeaveTraces);
        var after = Visit(next);
        foreach (var path in left.Keys.Where(path => path.StartsWith(Left, StringComparison.Ordinal)))
            after[path] = left[path];

        // Ignores variables whose values also differ between two logins of the same character.
        Assert.Empty(Differences(again, after).Except(Differences(first, again)).Except(_restless)
            .Select(path => $"{path}: {again.GetValueOrDefault(path)} -> {after.GetValueOrDefault(path)}").Order());
    }

    Dictionary<string, string> Visit(PlayerInfo character, Action? play = null)
    {
        Chosen = character;
        EnterField();
        Settle();
        Settle();
        play?.Invoke();
        var memory = GameMemory.Read();
        Step();
        _restless.UnionWith(Differences(memory, GameMemory.Read()));
        foreach (var path in memory.Keys.Where(path => path.StartsWith(Ends, StringComparison.Ordinal)).ToArray())
            memory[path] = "";
        // Leaves out a variable that only says that somebody's appearance has changed, not whose.
        memory.Remove("PlayerController.inst.toldLooks");
        LogOut();
        // Some values are compared directly after the logout, because the next login would overwrite them and hide the fault.
        foreach (var (path, value) in GameMemory.Read()
            .Where(entry => entry.Key.StartsWith("GameSystem.inst.", StringComparison.Ordinal) && !Array.Exists(Renewed, entry.Key.StartsWith)))
            memory[Left + path] = value;
        return memory;
    }

    static IEnumerable<string> Differences(Dictionary<string, string> one, Dictionary<string, string> other) =>
        one.Keys.Union(other.Keys).Where(path => one.GetValueOrDefault(path) != other.GetValueOrDefault(path));

    void Enrich(PlayerInfo who)
    {
        var character = Server.Characters.Find(who.PlayerNo)!;
        character.Level = 40;
        character.Money = 12345;
        character.StatusPoints = 7;
        character.JobLevel = 12;
        character.BlackList = [Chosen.PlayerNo];
        character.Achievements = [.. Server.Tables.achievementData.elements.Keys.Take(50)];
        character.Unclaimed = [.. character.Achievements.Take(10)];
        character.Quests = Server.Tables.questData.elements.Keys.Take(5).ToDictionary(no => no, _ => new int[3]);
        character.DoneQuests = Server.Tables.questData.elements.Keys.Skip(5).Take(20).ToDictionary(no => no, _ => new DateOnly(2020, 1, 1));
        character.Skills = [.. Server.Tables.skillItemData.elements.Keys.Take(40)];
        Server.Characters.Save(character);
    }

    void LeaveTraces()
    {
        var own = OnServer!;
        var guest = Invite("Suli");
        guest.Say("Hello");
        Do(CoroutineManager.Shared.StartTask(GameSystem.inst.blackListDatas.GetBlackListInfo()));
        GameSystem.inst.remark_window.lastSendCharaNo = guest.No;
        GameSystem.inst.chatDatas.remarkType = ChatType.WORLD;
        GameSystem.inst.freeGachaNo = 1;
        Do(GameSystem.inst.friendDatas.Update(forceUpdate: true)!);
        GameSystem.inst.friendDatas.AddFriend(new() { inCharaNo = guest.No });
        MailNotifyWindow.SetNotifyFlag(0, true);
        MenuIconExec.AddIcon(MenuIconDatas.IconKind.QuestReport);
        own.Bag.Add(Server.Tables.itemData.Find(Bell)!, 1);
        var uid = Server.Items.In((int)InventoryType.BAG, own.Character).Single(item => item.No == Bell).Uid;
        Do(Net.ExchangePacket<EquipPutOnResponsePacket>(null, new EquipPutOnRequestPacket(uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0)));
        CommonApi.MapChange(Meadow);
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Do(MountExec.MountStart(null));
        OnServer!.TakeShape(1, Server.Time + 600);
        var item = Server.Tables.itemData.elements.Values.First(item => item.maxStack == 1 && item.itemKind != ItemElement.NewItemKind.USE);
        while (OnServer!.Bag.Add(item, 1)) { }
        Settle();
        Settle();
        guest.Leave();
    }

    void Do(TaskHandle task) => Until(() => task.IsDone, "the end of a task");
}
