using System.Globalization;
using GELM;
using Morvik.AutoGuide;
using Morvik.AutoGuide.ActionNode;
using static Morvik.AutoGuide.AutoGuidePlayerController;

/// <summary>
/// Plays the whole client against the real server, controlled by the game's auto-play. The script does only what auto-play leaves to the
/// player, and reports every spot where a player would have had to help.
/// </summary>
public sealed partial class GuidedLife : FieldJourney
{
    /// <summary>
    /// Kind of simulated player who helps auto-play: one who knows the game, one who does only what quests and tutorials ask for, or
    /// nobody.
    /// </summary>
    public enum Watcher { Practised, New, Away }

    /// <summary>Seconds to wait after auto-play has stopped by itself.</summary>
    const double Break = 120;

    readonly Calling _calling;
    readonly Watcher _watcher;
    double _hunting;

    /// <param name="calling">Series of jobs that the character takes one after the other.</param>
    /// <param name="level">Level at which the character starts, with the quests, skills and money of the levels below.</param>
    /// <param name="watcher">Kind of simulated player who helps auto-play.</param>
    public GuidedLife(Calling calling, int level, Watcher watcher)
    {
        _calling = calling;
        _watcher = watcher;
        if (level > 1)
            GrowUp(level);
        else
            Me.Lessons = [0];
        Server.Characters.Save(Me);
        EnterField();
        Settle();
        SceneManager.inst.autoPlayConfig.isUsePotionInBag = true;
        if (level > 1)
            Do(FitOut(Me.Job));
    }

    public int Level => Own.playerStatus.level;
    public double Minutes => Clock.Now / 60;

    static AutoGuidePlayerController Guide => Own.autoGuideController;
    static GELM.Quest.QuestData Quests => GameSystem.inst.questData;
    static TutorialFlowManager Lessons => GameSystem.inst.tutorialFlowManager;

    public void Play(int untilLevel, double longest)
    {
        while (Level < untilLevel && Minutes < longest)
        {
            Step();
            if (Own.isDead)
                GetUp();
            else if (_watcher == Watcher.New && Lessons is { HasThePlayer: true, currentTutorialTask: not null })
                FollowTheHand();
            else if (IsQuiet)
            {
                if (_watcher != Watcher.Away)
                    TakeCare();
                if (Clock.Now > _hunting && Guide.CheckIsRunning(AutoType.Hunt))
                    Guide.StopNode(false);
                if (IsQuiet && (!Guide.IsRunning || Guide.MainNode?.CurrentActionNode is LeaveFightActionNode
                    || _watcher != Watcher.Away && Guide.MainNode?.CurrentActionNode is HandOverActionNode))
                    GoOn();
            }
            else if (Clock.Now > _freeAt + LongTalk)
            {
                Note($"is KEPT from playing: {Describe()}");
                Leave();
            }
        }
    }

    static bool IsQuiet => IsFree && IsPlaying && AutoGuideUtils.isMainScreenQuiet && !Own.isDead;

    /// <summary>Continues after auto-play has stopped: does what is left to the player, or starts auto-play again.</summary>
    void GoOn()
    {
        if (Guide.MainNode?.CurrentActionNode is LeaveFightActionNode && Clock.Now > _hunting)
        {
            // After a lost fight, the character first reaches the next level. If nobody fights, auto-play soon does something else.
            if (_watcher != Watcher.Away && Level > _lostOnLevel)
                FightRuler();
        }
        else if (_watcher != Watcher.Away && Quests.questInfoList.Find(AutoGuideUtils.IsLeftToThePlayer) is { } quest)
            DoByHand(quest);
        else if (Clock.Now < _hunting && SceneManager.inst.showAutoHuntButton)
            Guide.Begin(AutoType.Hunt);
        else
            Guide.BeginWithSetting(AutoType.GuideAndQuest);
    }

    void GetUp()
    {
        var wasRunning = Guide.withKillStop;
        Until(() => Scenes.FindComponent<HomePointReturnDialog>() is { returnButton.Object.ActiveInHierarchy: true } || !Own.isDead, "a question");
        Settle();
        if (Own.isDead)
        {
            Click(Scenes.FindComponent<HomePointReturnDialog>()!.returnButton);
            AnswerYes();
        }
        Until(() => !Own.isDead && IsPlaying && IsFree, "the way home");
        Pass(5);
        if (wasRunning && !Guide.IsRunning)
            Note("does not go on after a fall");
    }

    void Note(string what)
    {
        var place = Own.Transform.Position;
        var quest = Quests.trackingQuestInfo;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{Minutes,6:0.0}  {Level,2}  {SceneManager.inst.currentField?.field_jname,-18} {place.X,5:0} {place.Z,4:0}  "
            + $"{quest?.element.questId,4}  {what}"));
    }
}
