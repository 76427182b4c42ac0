using System.Globalization;
using GELM;
using Morvik.AutoGuide;
using Morvik.AutoGuide.ActionNode;
using static Morvik.AutoGuide.AutoGuidePlayerController;

/// <summary>
/// Somebody who lets the game play: the whole client, led by its guide, against the real server. Only what the guide leaves to its player is done
/// for him. It notes wherever one would have to help.
/// </summary>
public sealed partial class GuidedLife : FieldJourney
{
    /// <summary>Who sits before it: somebody who knows the game, somebody who does only what quests and lessons ask for, or nobody.</summary>
    public enum Watcher { Practised, New, Away }

    /// <summary>Seconds for which the guide is left alone once it has stopped by itself.</summary>
    const double Break = 120;

    readonly Calling _calling;
    readonly Watcher _watcher;
    double _hunting;

    /// <param name="calling">What it wants to become.</param>
    /// <param name="level">From where it goes on, with all behind it that belongs to the levels before.</param>
    /// <param name="watcher">Who helps.</param>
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

    /// <summary>Presses one of both buttons.</summary>
    void GoOn()
    {
        if (Guide.MainNode?.CurrentActionNode is LeaveFightActionNode && Clock.Now > _hunting)
            FightRuler();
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
            Scenes.FindComponent<HomePointReturnDialog>()!.OnBackKey();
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
