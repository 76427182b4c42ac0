using System.Collections;
using GELM.Quest;
using Morvik.AutoGuide;
using Morvik.AutoGuide.ActionNode;

// Does by script the parts of quests that auto-play leaves to the player.
public sealed partial class GuidedLife
{
    const int JobMaster = 7, PetKeeper = 71;

    /// <summary>
    /// Seconds for which the character hunts other monsters after a lost fight, and the longest duration of a fight in seconds.
    /// </summary>
    const double Recovery = 40, LongestFight = 600;

    bool _isByHand;

    /// <summary>Level on which the character has lost its latest fight against a boss; 0 if it has won.</summary>
    int _lostOnLevel;

    LocalServer.Character Me => Server.Characters.Find(Chosen.PlayerNo)!;
    GlobalResources Tables => Server.Tables;
    List<LocalServer.Item> Bag => Server.Items.In((int)InventoryType.BAG, Me);
    static bool IsInTown => SceneManager.inst.currentField is { field_type: FieldType.Lobby };

    void Do(IEnumerator task)
    {
        var running = Own.StartTask(task);
        Until(() => running.IsDone, "an answer", seconds: 30);
    }

    void Do(TaskHandle task) => Until(() => task.IsDone, "an answer", seconds: 30);

    /// <summary>Talks to NPCs, chooses answers and opens windows where a quest asks the player to do so.</summary>
    void DoByHand(QuestInfo quest) => ByHand(() =>
    {
        Note($"by hand: {quest.element.name}");
        foreach (var target in quest.element.targetAchieves.Where(target => target.achieveNo > 0))
            Make(Tables.achievementData.Find(target.achieveNo)!);
        Pass(3);
    });

    /// <summary>
    /// Fights a boss until the boss is dead or the character has to give up. Unlike a player, the character does not dodge.
    /// </summary>
    void FightRuler() => ByHand(() =>
    {
        if (SceneManager.mobManager.spownMonsterList.Find(monster => monster is { isDead: false, monster.isRuler: true }) is not { } ruler)
        {
            Pass(20);
            return;
        }
        Note($"by hand: {ruler.playerName}");
        Guide.RefreshGlobalParameters();
        for (var end = Clock.Now + LongestFight; Clock.Now < end && !Own.isDead && !Guide.IsResting && ruler.Exists() && !ruler.isDead;)
        {
            var fight = new AttackTargetActionNode { isSwapTargetMonter = false };
            fight.SendParameter(ruler);
            Guide.StartNode(fight);
            Guide.StartSubNode(AutoGuideNodePresets.GetPreset(AutoGuideNodePresets.PresetType.AutoPotion));
            Until(() => !Guide.IsRunning || Own.isDead, "the end of a fight", seconds: LongestFight);
        }
        Note($"{(ruler.isDead ? "has beaten" : "leaves")} {ruler.playerName}, with {Own.stHpRate} % life");
        (_hunting, _lostOnLevel) = ruler.isDead ? (0, 0) : (Clock.Now + Recovery, Level);
    });

    void Make(AchievementElement deed)
    {
        if (deed.kind == AchieveType.MultipleTypesAchieve)
            deed.targets.Select(part => Tables.achievementData.Find(part)!).ToList().ForEach(Make);
        else if (Me.Achievements.Contains(deed.achive_no))
            return;
        else if (deed.kind == AchieveType.NpcTalk)
            Visit(deed.targets.First());
        else if (deed.kind == AchieveType.JobChange)
            Visit(JobMaster, () => TakeJob(_calling.Jobs[0], isLater: false));
        else if (deed.kind == AchieveType.SystemFlag)
            Visit(PetKeeper, () => Do(CommonApi.PetDrawFromSpecialEventStart(_ => { }, Tables.constData.firstGiftPets[0])));
        else
            Note($"does not know how to make {deed.name}, {deed.kind}");
    }

    void ByHand(Action action)
    {
        var wasRunning = Guide.IsRunning;
        _isByHand = true;
        Guide.StopNode(false);
        action();
        if (wasRunning)
            Guide.Begin(Guide.CurrentAutoType);
        _isByHand = false;
    }

    /// <summary>Lets auto-play walk to an NPC, and reads the dialogue until a window opens or the dialogue ends.</summary>
    void Visit(int no, Action? service = null)
    {
        var person = Tables.npcData.Find(no)!;
        // Reads on until the NPC has nothing left to say, for example about the previous quest.
        for (var end = Clock.Now + LongTalk; Clock.Now < end && !IsQuiet && !Own.isDead;)
        {
            Talk?.OnBackGroundButton();
            Pass(0.5);
        }
        if (!IsQuiet && !Own.isDead)
        {
            Note($"is KEPT from {person.name}: {Describe()}, screen {UIManager.MainUIVisible}, held {SceneManager.invalidGamePlay}");
            Leave();
        }
        GlobalParameter.Set(ParameterType.DestinationNPCNo, no);
        GlobalParameter.Set(ParameterType.DestinationFieldNo, person.fieldNo);
        GlobalParameter.Set(ParameterType.ForceNpcTalk, false);
        GlobalParameter.Set(ParameterType.QuestId, 0);
        GlobalParameter.Set(ParameterType.UsePortal, 1);
        Guide.StartNode(AutoGuideNodePresets.GetPreset(AutoGuideNodePresets.PresetType.MoveAndTapToNPC));
        Until(() => Talk is not null || IsServed || !Guide.IsRunning || Own.isDead, $"{person.name}", seconds: 600);
        for (var end = Clock.Now + 20; Clock.Now < end && !IsServed && !IsFree;)
        {
            Talk?.OnBackGroundButton();
            Step();
        }
        if (Own.isDead)
            return;
        if (Vector3.Distance(person.position, Own.Transform.Position) > 6)
            Note($"does not get to {person.name}");
        else
            service?.Invoke();
        for (var end = Clock.Now + 30; Clock.Now < end && !IsFree;)
            Leave();
        if (!IsFree)
            Note($"does not get away from {person.name}: {Describe()}");
        Guide.StopNode(false);
    }

    static bool IsServed => Scenes.FindComponent<MenuWindowBase>() is not null
        || Scenes.FindComponent<FrameWindowController>() is not null || Scenes.FindComponent<YesNoDialog>() is not null;
}
