using static LocalServer.Diary;
using static QuestElement;

namespace LocalServer;

public sealed partial class Traveller
{
    /// <summary>Seconds for the dialogue in which a quest is accepted or reported as completed.</summary>
    const double Talk = 12;

    const string Fine = "16";

    /// <summary>The easiest quest that suits the character, whether it is already accepted or not.</summary>
    QuestElement? NextQuest() => Tables.questData.FindAll(quest => IsOpen(quest) && IsUpTo(quest)).MinBy(quest => (int.Parse(quest.recommendLevel), quest.questId));

    bool IsOpen(QuestElement quest) =>
        !IsDone(quest.questId) && (Character.Quests.ContainsKey(quest.questId) || IsOffered(quest, _running.Server.EventTime.Now))
        && (quest.targetType != TargetType.SpecialDefeat || quest.raidJoinCapacity == 1) && quest.showLvRange.minValue <= Level
        && quest.triggerQuestIds.TrueForAll(before => before < 1 || IsDone(before));

    static bool IsOffered(QuestElement quest, DateTime now) => quest.isDuringPeriod(now) && quest.isDuringPeriodInNoAccept(now) && quest.isDuringWeek(now);

    bool IsDone(int quest) => Character.DoneQuests.TryGetValue(quest, out var day)
        && (Tables.questData.Find(quest)!.repeatType != RepeatType.Daily || day == _running.Server.EventTime.Today);

    bool IsUpTo(QuestElement quest) => int.Parse(quest.recommendLevel) <= Level + 1
        && quest.targetMobs.Where(mob => mob.count > 0).All(mob => Suits(Tables.monsterData.Find(mob.monsterNo)!))
        && quest.targetItems.Where(item => item.count > 0).All(item => Source(item.itemNo, quest.defeatFieldNo) is not null);

    /// <summary>Does the next step of a quest.</summary>
    void Pursue(QuestElement quest)
    {
        if (!Character.Quests.TryGetValue(quest.questId, out var kills))
            Ask(quest, quest.acceptNpc, () => _fighter.Peer.Ask("QuestOrderAccept", quest.questId, 1) == Fine);
        else if (_fighter.Peer.Ask("QuestClearCheck", quest.questId) == Fine)
            Ask(quest, Tables.npcData.FindListener(quest.shopNo, quest.acceptNpc)!.npcNo, () => Report(quest));
        else if (quest.targetType == TargetType.SpecialDefeat)
            PlayAlone(quest);
        else if (quest.targetType == TargetType.Achieve)
            Achieve(quest.targetAchieves[0].achieveNo);
        else if (Array.FindIndex(quest.targetMobs, mob => mob.count > 0 && kills[Array.IndexOf(quest.targetMobs, mob)] < mob.count) is >= 0 and var mob)
            Hunt(Homes.First(home => home.field_no == quest.defeatFieldNo && home.monster_no == quest.targetMobs[mob].monsterNo));
        else
            Hunt(Source(quest.targetItems.First(item => item.count > Count(owned => owned.No == item.itemNo)).itemNo, quest.defeatFieldNo)!);
    }

    void Ask(QuestElement quest, int person, Func<bool> request)
    {
        if (Visit(person) && !request())
            throw new InvalidOperationException($"{_running.Server.Named(Tables.npcData.Find(person)!)} will not hear of {_running.Server.Named(quest)}.");
    }

    bool Report(QuestElement quest)
    {
        if (_fighter.Peer.Ask<QuestFinishResponse>(new QuestFinishRequest(quest.questId, [0, 0, 0], false, 0)).result != ServerApiResult.GAMEAPIRESULT_OK)
            return false;
        Note(Kind.Tale, _running.Server.Named(quest));
        Dress();
        Enjoy();
        return true;
    }

    /// <summary>Goes to an NPC and talks to the NPC. Returns false if the character did not get there.</summary>
    bool Visit(int person)
    {
        var keeper = Tables.npcData.Find(person)!;
        if (!GoTo(keeper.fieldNo) || !GoTo(keeper.position, 3))
            return false;
        _fighter.Peer.Ask<AchieveEventResponsePacket>(new AchieveEventRequest(AchieveEvent.NPC_TALK, person));
        Rest(Talk);
        return _fighter.Hp > 0;
    }

    /// <summary>Completes a quest on a private map, without other players.</summary>
    void PlayAlone(QuestElement quest)
    {
        if (!Visit(quest.acceptNpc))
            return;
        _fighter.Peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.MapQuest, mission_no = quest.questId });
        _fighter.Go(_running.Server.Get<Rooms>().Of(Character)!);
        if (_visited.Add(Here.No))
            Note(Kind.Place, MapName);
        for (Rest(Loading); _fighter.Hp > 0 && Here.Monsters.Where(monster => monster.IsAlive).MinBy(monster => Flat(monster.Position - _fighter.Position)) is { } monster;)
        {
            if (GoTo(monster.Position, 10))
                Fight(monster.Seat);
            Rest(Breath);
        }
        if (_fighter.Hp > 0)
            _fighter.Leave(new CommandRequestPacket("mapchange", Character.Before!.Value.Field));
    }

    void Achieve(int no)
    {
        var deed = Tables.achievementData.Find(no)!;
        if (deed.kind == AchieveType.MultipleTypesAchieve)
            Achieve(deed.targets.First(part => !Character.Achievements.Contains(part)));
        else if (deed.kind == AchieveType.NpcTalk)
            Visit(deed.targets.First());
        else if (deed.kind == AchieveType.MapArrival)
            GoTo(deed.targets.First());
        else if (deed.kind == AchieveType.JobChange)
            RunErrands(Town);
        else if (no != Tables.constData.firstPetAchieveNo)
            throw new NotSupportedException($"Nobody has told travellers how to make {_running.Server.Named(deed)}.");
        else if (Visit(Tables.npcData.FindAll(Town).First(keeper => keeper.npcType == NPCType.PetCustodian).npcNo))
            _fighter.Peer.Ask<PetDrawSpecialEventResponse>(new PetDrawSpecialEventRequest(Tables.constData.firstGiftPets[0]));
    }

    /// <summary>
    /// Returns an area with monsters that drop an item and that the character is willing to fight. If no map is given, searches all maps.
    /// </summary>
    FieldMonsterElement? Source(int item, int field = 0) => Homes
        .Where(home => (field == 0 || home.field_no == field) && Suits(KindOf(home)))
        .Select(home => (home, rate: Tables.monsterDropData.Find(home.monster_no).Where(drop => drop.itemNo == item).Sum(drop => drop.dropRate)))
        .Where(source => source.rate > 0).OrderByDescending(source => source.rate / (5 + KindOf(source.home).status_mhp / Player.Status.inspection))
        .Select(source => source.home).FirstOrDefault();
}
