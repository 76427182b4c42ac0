using System.Reflection;
using Morvik.AutoGuide;
using Morvik.AutoGuide.ActionNode;
using static Morvik.AutoGuide.ActionNode.AttackTargetActionNode.CanUsableSkillState;

/// <summary>Auto-play avoids fights that it would lose, and rests where no monster attacks.</summary>
public sealed class CautionTests : FightTest
{
    AutoGuideController Runner => own.autoGuideController;

    // A player of level 5 sees one monster. Each row holds the monster's level, the player's health in percent, whether the monster
    // attacks, and whether auto-play should fight it.
    [Theory]
    [InlineData(7, 100, false, true)]
    [InlineData(8, 100, false, false)]
    [InlineData(3, 30, false, false)]
    // A character that is attacked has to fight.
    [InlineData(30, 30, true, true)]
    // In dungeon rooms, auto-play also fights strong monsters, because there are no weaker ones to choose instead.
    [InlineData(8, 100, false, true, FieldElement.FirstPrivateNo)]
    public void AutoPlayAvoidsUnwinnableFights(short level, int health, bool isAttacked, bool isFought, int field = 10101)
    {
        SceneManager.inst.currentField = new() { field_no = field };
        own.playerStatus.level = 5;
        own.playerStatus.maxHp = 100;
        own.playerStatus.hp = health;
        Runner.RefreshGlobalParameters();
        var enemy = Enemy(new(0, 0, 4));
        enemy.monster = new() { monster_no = 1 };
        enemy.stBaseLevel = level;
        if (isAttacked)
            own.foes.NoteAttack(enemy);
        Assert.Equal(isFought, AutoGuideUtils.DistanceSortedMobList(own).Contains(enemy));
        Runner.LeaveAlone(enemy);
        Assert.Empty(AutoGuideUtils.DistanceSortedMobList(own));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void AutoPlaySettingsDoNotOpenDuringFight(bool isAttacked, int shown)
    {
        var windows = 0;
        AutoGuidePlayerController.openSettings = () =>
        {
            windows++;
            return new SceneObject("settings").Add<IgnoreSafeArea>();
        };
        if (isAttacked)
            own.foes.NoteAttack(Enemy(new(0, 0, 4)));
        own.autoGuideController.BeginWithSetting(AutoGuidePlayerController.AutoType.Hunt);
        Assert.Equal(shown, windows);
    }

    [Fact]
    public void AutoPlayGoesOnAfterPlayerHasSteeredBesideBoss()
    {
        var boss = Enemy(new(0, 0, 4));
        boss.monster = new() { monster_no = 1, hp_bar_type = MonsterElement.TwoLayers };
        own.foes.NoteAttack(boss);
        Begin(new WaitForSecondsActionNode { Duration = 99 });
        own.autoGuideController.GiveWay();
        Assert.True(own.autoGuideController.IsRunning);
    }

    [Fact]
    public void OnlySteeringEndsAutoPlayThatLeavesBossToPlayer()
    {
        Begin(new LeaveFightActionNode(new() { monster_no = 1 }));
        GameSystem.inst.guideLineManager.onNotifyTrackingQuestChange(1, 2);
        Assert.True(own.autoGuideController.IsRunning);
        Begin(new LeaveFightActionNode(new() { monster_no = 1 }));
        own.autoGuideController.GiveWay();
        Assert.False(own.autoGuideController.IsRunning);
    }

    void Begin(IActionNode node)
    {
        typeof(AutoGuidePlayerController).GetField("savedFirstNode", BindingFlags.NonPublic | BindingFlags.Instance)!.SetValue(Runner, node);
        Runner.StartNode(node);
    }

    [Theory]
    [InlineData(90, false)]
    [InlineData(50, true)]
    public void AutoPlayIgnoresOtherAttackersOnlyWhileHealthIsHigh(int health, bool isFought)
    {
        own.playerStatus.level = 5;
        own.playerStatus.maxHp = 100;
        own.playerStatus.hp = health;
        Runner.RefreshGlobalParameters();
        var wanted = Enemy(new(0, 0, 9));
        var other = Enemy(new(0, 0, 2));
        wanted.monster = new() { monster_no = 1 };
        wanted.stBaseLevel = 5;
        other.monster = new() { monster_no = 2 };
        other.stBaseLevel = 5;
        own.foes.NoteAttack(other);
        Assert.Same(isFought ? other : wanted, AutoGuideUtils.DistanceSortedMobList(own, new HashSet<int> { 1 })[0]);
    }

    [Fact]
    public void RepeatedRestsMakeAutoPlayChooseWeakerMonstersUntilLevelUp()
    {
        own.playerStatus.level = 5;
        own.playerStatus.maxHp = 100;
        Runner.StartNode(new WaitForSecondsActionNode { Duration = 99 });
        Hunt(wins: 5);
        Hunt(wins: 1);
        Hunt(wins: 4);
        Hunt(wins: 0);
        Assert.Equal(7, Runner.StrongestLevel);
        Hunt(wins: 2);
        Assert.Equal(5, Runner.StrongestLevel);
        own.playerStatus.level++;
        Assert.Equal(8, Runner.StrongestLevel);

        void Hunt(int wins)
        {
            for (var i = 0; i < wins; i++)
                Runner.NoteWin();
            foreach (var health in (int[])[30, 90])
            {
                own.playerStatus.hp = health;
                Runner.RefreshGlobalParameters();
            }
        }
    }

    // Auto-play does not interrupt its own fight to help a friend who is far away.
    [Theory]
    [InlineData(100, 20, 4, "friend", "friend")]
    [InlineData(100, 20, 30, "nobody", "own")]
    [InlineData(100, 90, 4, "nobody", "friend")]
    [InlineData(50, 20, 4, "own", "friend")]
    public void AutoPlayUsesHealingAndSupportSkillsOnlyOnNearbyAllies(int health, int friendsHealth, float away, string healed, string cheered)
    {
        own.playerStatus.maxHp = 100;
        own.playerStatus.hp = health;
        Runner.RefreshGlobalParameters();
        GlobalParameter.Set(ParameterType.EnableAllyCoopType, AllyCoopType.RoomMember);
        var friend = SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = 5, inPlayerNo = 5, teamType = own.teamType }, new(0, 0, away), default, false);
        friend.stHpRate = friendsHealth;
        Assert.Equal((healed, cheered), (NameOf(AutoGuideUtils.FindWounded(own)), NameOf(AutoGuideUtils.PickupAllyTargetDistancePriority(own, false))));

        // The friend stands on a rock that cannot be reached, so auto-play goes on fighting without healing the friend.
        Runner.LeaveAlone(friend);
        Assert.False(friend == AutoGuideUtils.FindWounded(own) || friend == AutoGuideUtils.PickupAllyTargetDistancePriority(own, false));

        string NameOf(FieldPlayerController? somebody) => somebody == friend ? "friend" : somebody == own ? "own" : "nobody";
    }

    // Tea, the game's healing potion, costs gold. Therefore auto-play also looks for weaker monsters if it needs too much tea in its
    // fights.
    [Theory]
    [InlineData(9, 4, 11)]
    [InlineData(9, 3, 7)]
    [InlineData(3, 3, 3)]
    public void HighPotionUseMakesAutoPlayChooseWeakerMonsters(short level, int wins, int strongest)
    {
        own.playerStatus.level = level;
        for (var round = 0; round < 3; round++)
        {
            for (var i = 0; i < wins; i++)
                Runner.NoteWin();
            for (var i = 0; i < 8; i++)
                Runner.NoteCup();
        }
        Assert.Equal(strongest, Runner.StrongestLevel);
    }

    [Theory]
    [InlineData(2, 0, 0, 2, None)]
    [InlineData(6, 0, 0, 2, OutOfRange)]
    [InlineData(1, 0, 3, 6, OutOfRange)]
    [InlineData(1, 3, 0, 2, OutOfHeight | OutOfAngle)]
    public void AutoPlayUsesSkillOnlyWithinItsRange(float away, float above, float min, float max, AttackTargetActionNode.CanUsableSkillState expected)
    {
        var enemy = Enemy(new(0, above, away));
        Assert.Equal(expected, AttackTargetActionNode.CanUsableSkill(own, enemy, new() { min_range = min, max_range = max }, out _));
        enemy.Kill();
        Assert.Equal(Faile, AttackTargetActionNode.CanUsableSkill(own, enemy, new(), out _));
    }
}
