/// <summary>
/// While the attack button is held, the right monster is chosen as the target. The player is at level 1 and faces along +z.
/// </summary>
public sealed class FoesTests : FightTest
{
    const byte Grazes = 2, Hunts = 4;

    [Theory]
    // If no monster attacks, the nearer one in front of the player is chosen, and never one behind the player.
    [InlineData("near: 0 2 | far: 0 4", "near")]
    [InlineData("behind: 0 -2", "")]
    [InlineData("beside: 2 -0.1", "beside")]
    // Monsters that attack the player are chosen first, wherever they stand.
    [InlineData("stranger: 0 2 | attacker: 0 -4 attacks", "attacker")]
    [InlineData("near: 0 -2 attacks | far: 0 4 attacks", "near")]
    // The monster that the player has marked is chosen before all others, unless it is far away while another one attacks.
    [InlineData("marked: 2 4 marked | attacker: 0 1.5 attacks", "marked")]
    [InlineData("marked: 0 9 marked | attacker: 0 -1.5 attacks", "attacker")]
    [InlineData("marked: 0 9 marked | stranger: 0 2", "marked")]
    // Monsters far above the player's level are never chosen, unless they attack.
    [InlineData("giant: 0 2 level 11", "")]
    [InlineData("giant: 0 2 level 11 attacks", "giant")]
    // Monsters in a pack are never chosen, unless the player stands in the middle of the pack.
    [InlineData("one: 0 4 hunts | two: 1 5 hunts | three: -1 5 hunts", "")]
    [InlineData("one: 0 2 hunts | two: 1 5 hunts | three: -1 5 hunts", "one")]
    [InlineData("one: 0 4 | two: 1 5 | three: -1 5", "one")]
    // Monsters that the player must defeat for a quest are chosen before others.
    [InlineData("other: 0 2 | prey: 0 4 wanted", "prey")]
    [InlineData("other: 0 -2 | prey: 1 -3 wanted", "prey")]
    public void AttackTargetsMostRelevantMonster(string enemies, string expected)
    {
        own.playerStatus.level = 1;
        var made = enemies.Split(" | ").Select((text, i) => Make(text, FirstMonster + i)).ToDictionary(one => one.name, one => one.enemy);
        Strike();
        var target = Sent<InvokeSkillRequestPacket>().Single();
        Assert.Equal(expected, target.targetPostSelected ? made.MinBy(one => Vector3.Distance(one.Value.Transform.Position, target.outTarget)).Key : "");
    }

    [Fact]
    public void AttackIgnoresMonsterBehindObstacle()
    {
        Enemy(new(0, 0, 4));
        new SceneObject("trunk") { Layer = Layers.Find("Ground") }.Add(new BoxCollider { Center = new(0, 1, 2), Size = new(0.6f, 3, 0.6f) });
        Strike();
        Assert.False(Sent<InvokeSkillRequestPacket>().Single().targetPostSelected);
    }

    [Fact]
    public void TalkButtonIsFreeForSkillsBetweenShotsAtDistantMonsters()
    {
        SceneManager.npcManager.AddNewNPCStart(_ => { }, new() { npcNo = 1, name = "Signpost", position = new(1, 0, 2), tall = 1.6f });
        Enemy(new(0, 0, 4.5f));
        Strike();
        Assert.Null(own.FindTalkPartner());
        Play(4);
        Assert.Equal("Signpost", own.FindTalkPartner()?.NpcElement.name);
    }

    public override void Dispose()
    {
        Tables.monsterData.Clear();
        base.Dispose();
    }

    static void Strike()
    {
        var skill = Skill();
        skill.adjustment_type = SkillElement.ADJUSTMENT_TYPE_RANGED;
        Know(skill, Area());
        own.skillContoroler.StartSkill(skill, SkillControler.ChainType.None, default);
        GameLoop.Step(Frame);
    }

    // Reads a monster such as "wolf: 0 -2 level 5 hunts attacks".
    static (string name, FieldPlayerController enemy) Make(string text, int seat)
    {
        var words = text.Split(' ');
        var enemy = Enemy(new(float.Parse(words[1]), 0, float.Parse(words[2])), seat);
        enemy.stBaseLevel = Array.IndexOf(words, "level") is > 0 and var at ? int.Parse(words[at + 1]) : 1;
        enemy.mobActionType = words.Contains("hunts") ? Hunts : Grazes;
        enemy.monster = new() { monster_no = seat };
        if (words.Contains("attacks"))
            own.foes.NoteAim(enemy, own.Transform.Position);
        if (words.Contains("marked"))
            own.TargetCameraWork.SetTarget(enemy);
        if (words.Contains("wanted"))
            GameSystem.inst.questData.questInfoList.Add(Hunt(seat));
        return (words[0].TrimEnd(':'), enemy);
    }

    static GELM.Quest.QuestInfo Hunt(int monster)
    {
        Tables.monsterData.Fill(new MonsterElement { monster_no = monster });
        var quest = new GELM.Quest.QuestInfo { element = new(), acceptStatus = GELM.Quest.AcceptStatus.Accept };
        quest.element.targetMobs[0] = new(monster, 3);
        quest.element.targetType = QuestElement.TargetType.Defeat;
        return quest;
    }
}
