/*
 * Checks the skill boost from its timer to its dialogs. The state tests feed in server data and
 * step the game clock, while the request tests register server answers, start a task on the player
 * and let it settle before looking at the result. The skill and buff tables are shared through one
 * global instance, so they are filled before each test and cleared after it.
 */
using static BuffExElement.BuffExEffectType;

public class SkillBoostTests : FieldTest
{
    static readonly GlobalResources Tables = GlobalResources.instance;

    public SkillBoostTests()
    {
        Tables.skillItemData.Fill(
            new SkillItemElement { skill_item_no = 5, skillboost_buff_id = 50 },
            new SkillItemElement { skill_item_no = 6, skillboost_buff_id = 60 });
        // Buff 50 is a speed buff and buff 60 is not, which is what separates skill 5 from skill 6
        // below.
        Tables.buffExData.Fill(
            new BuffExElement { id = 50, effect_type = Skill_AtkSpeedUp, effect_value = 20 },
            new BuffExElement { id = 60, effect_type = Skill_PowerUp });
    }

    public override void Dispose()
    {
        Tables.skillItemData.Clear();
        Tables.buffExData.Clear();
        base.Dispose();
    }

    [Fact]
    public void SkillBoostIsFollowedByCooldownAndEnds()
    {
        var info = new SkillBoost.SkillBoostInfo();
        var states = new List<string>();
        info.changeBoostStateAction += () => states.Add("boost");
        info.changeCoolTimeStateAction += () => states.Add("pause");
        info.changeNoneStateAction += () => states.Add("none");
        // The boost has 10 seconds left and the cooldown 30, so the boost ends at 10 and the
        // cooldown at 40.
        info.SetSkillBoostInfo(new() { SkillBoostState = SKILLBOOST_STATE.VALID, EnableTime = 10, RemainingEnableTime = 10, CoolTime = 60, RemainingCoolTime = 30 });
        GameLoop.Step(12);
        info.update();
        // After 12 seconds the boost is over and 2 seconds of the cooldown have passed, which
        // leaves 28. The step of 29 then reaches 41, past the end.
        Assert.Equal((28, SKILLBOOST_STATE.COOL_TIME), (info.GetCoolLimitTime(), info.state));
        GameLoop.Step(29);
        info.update();
        Assert.Equal(["boost", "pause", "none"], states);
    }

    [Fact]
    public void ClientAppliesOnlySpeedBuffsOfSkillBoost()
    {
        own.ResetSkillBoostInfo();
        // Skill 7 has no table entry, so the list also covers a number that cannot be looked up.
        own.SetSkillBoostInfo(new() { SkillBoostState = SKILLBOOST_STATE.VALID, SkillNoList = [5, 6, 7] });
        BuffExElement? gain = null;
        Assert.True(own.CheckSkillBoostBuff(buff => gain = buff, 5, Skill_AtkSpeedUp));
        Assert.Equal(20, gain!.effect_value);
        Assert.False(own.CheckSkillBoostBuff(null, 5, Skill_SpellSpeedUp));
        Assert.False(own.CheckSkillBoostBuff(null, 6, Skill_PowerUp));
        // Skill 6 still counts as boosted, although the client does not apply its power buff
        // itself.
        Assert.True(own.CheckSkillBoostTargetSkill(6));
        // No times were set, so the total duration is zero and the ratio must come out as 0.
        Assert.Equal(0, own.GetBoostLimitTimeRatio());
    }

    /// <summary>
    /// Results 340 and 336 have their own messages, while 1 shows a general one.
    /// </summary>
    [Theory]
    [InlineData(340, StringTable.TableData.SkillBoostUI30)]
    [InlineData(336, StringTable.TableData.SkillBoostUI29)]
    [InlineData(1, StringTable.TableData.SystemExtUI2)]
    public void RefusedSkillBoostShowsReason(int result, StringTable.TableData reason)
    {
        StringTable.SetStringTable(reason, "because");
        server.Answer<ChrStatRequestPacket>(_ => new ChrStatResponsePacket())
            .Answer<BoostAllSkillRequestPacket>(_ => new BoostAllSkillResponsePacket { Result = (ServerApiResult)result });
        bool? isDone = null;
        own.StartTask(SkillBoostExec.UseSkillBoostExec(done => isDone = done));
        Settle();
        var dialog = Scenes.FindComponent<OkDialog>()!;
        Assert.Equal("because", dialog.messageText.Value);
        // The callback waits until the player closes the dialog, and only then reports false.
        Assert.Null(isDone);
        Click(dialog.Object.GetBelow<Button>()!);
        Settle();
        Assert.False(isDone);
        StringTable.WordingDataDictionary.Clear();
    }

    [Fact]
    public void CancellingExpiredSkillBoostCausesNoError()
    {
        // The server rejects the cancellation, yet the callback must still receive true.
        server.Answer<CancelSkillBoostRequestPacket>(_ => new CancelSkillBoostResponsePacket { result = ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER })
            .Answer<SkillBoostInfoRequestPacket>(_ => new SkillBoostInfoResponsePacket());
        var isOver = false;
        own.StartTask(SkillBoostExec.CancelSkillBoostExec(done => isOver = done));
        Settle();
        Assert.True(isOver);
    }
}
