/*
 * Covers three separate matters: the battery display, fed by a substitute device; the visibility
 * of the quest progress panel; and the cutting of long text by visible characters.
 */
using GELM.Quest;

public class PanelTests : HudTest
{
    sealed class Laptop : Device
    {
        public float Level;
        public override float BatteryLevel => Level;
    }

    [Theory]
    [InlineData(-1, "100%", 1, 1)]
    [InlineData(0.375f, "38%", 1, 1)]
    [InlineData(0.2f, "20%", 1, 0)]
    [InlineData(0.05f, "5%", 0.6f, 0)]
    public void BatteryDisplayWarnsAtLowCharge(float level, string text, float green, float blue)
    {
        // Device.Main is global, so it is put back before the assertion, which may throw.
        var before = Device.Main;
        Device.Main = new Laptop { Level = level };
        GameLoop.Step(61);
        Device.Main = before;
        // A level of -1 reads as full, and 0.375 is rounded up to 38%. The gauge loses its blue at
        // 20% and part of its green at 5%.
        Assert.Equal((text, new Color(1, green, blue)), (Part<Text>("batteryText").Value, Part<Image>("batteryGauge").Color));
    }

    [Fact]
    public void QuestProgressPanelFollowsSettingAndCurrentMission()
    {
        net.channelFieldNo = 10001;
        var quest = new QuestElement { targetType = QuestElement.TargetType.SpecialDefeat };
        var text = Part<Text>("QuestText");
        screen.progressPanel.OnUpdateTrackingQuest(new QuestInfo { element = quest });
        Assert.True(text.Object.ActiveInHierarchy);

        SceneManager.inst.mainUIConfig.questProgressPanelEnable = false;
        screen.progressPanel.UpdateDisp();
        Assert.False(screen.progressPanel.Object.Active);
        // A mission shows the panel even though the setting is off; removing it lets the setting
        // decide again.
        screen.progressPanel.SetMission(new() { missionDescText = "Ask at the harbour" });
        Assert.True(screen.progressPanel.Object.Active);
        screen.progressPanel.SetMission(null);
        Assert.False(screen.progressPanel.Object.Active);
    }

    /// <summary>
    /// The joined family emoji takes eight UTF-16 units but counts as one visible character, so a
    /// limit of 2 keeps it whole after the "a". Null gives an empty text.
    /// </summary>
    [Theory]
    [InlineData("Hello", 5, "Hello")]
    [InlineData("Hello", 3, "Hel")]
    [InlineData("a\U0001F468‍\U0001F469‍\U0001F467b", 2, "a\U0001F468‍\U0001F469‍\U0001F467")]
    [InlineData(null, 3, "")]
    public void LongTextIsCutBetweenVisibleCharacters(string? text, int most, string cut) =>
        Assert.Equal(cut, CommonApi.StringLengthCheck(text, most));
}
