/// <summary>
/// Checks the guild search filter and the fight power fields of the recruitment settings. The
/// filter is tested alone, while the settings are tested through the page's input fields, comparing
/// both the shown text and the stored values.
/// </summary>
public sealed class GuildRecruitTests : WindowTest
{
    /// <summary>
    /// Case, character width and the two kana scripts make no difference, but a trailing space
    /// does. Policy 0 accepts a guild of policy 1.
    /// </summary>
    [Theory]
    [InlineData("", 1, true)]
    [InlineData("", 0, true)]
    [InlineData("", 2, false)]
    [InlineData("MENDERS", 1, true)]
    [InlineData("ＭＥＮＤ", 0, true)]
    [InlineData("オチャ", 1, true)]
    [InlineData("mend ", 1, false)]
    [InlineData("kites", 1, false)]
    public void GuildSearchMatchesNameMessageAndPolicy(string keyword, int policy, bool isFound) =>
        Assert.Equal(isFound, new SearchInfo(keyword, false, policy).Fits(new() { name = "Menders", message = "おちゃをどうぞ", policy = 1 }));

    /// <summary>
    /// The range is 1 to 999999, and the minimum may not exceed the maximum: 800 falls to 500. An
    /// empty maximum ends up at the minimum.
    /// </summary>
    [Theory]
    [InlineData("0", "500", "1", "500")]
    [InlineData("800", "500", "500", "500")]
    [InlineData("", "99999999", "1", "999999")]
    [InlineData("300", "", "300", "300")]
    public void GuildRecruitmentPowerStaysWithinLimits(string min, string max, string shownMin, string shownMax)
    {
        var page = GuildRecruitSettingContentViewController.Create(new() { info = new() { guild_no = 1 } }, new() { min_fight_power = 1, max_fight_power = 500 });
        Enter(page.view.recruitCombatPotentialMinInput, min);
        Enter(page.view.recruitCombatPotentialMaxInput, max);
        Assert.Equal((shownMin, shownMax), (page.view.recruitCombatPotentialMinInput.Text, page.view.recruitCombatPotentialMaxInput.Text));
        Assert.Equal((int.Parse(shownMin), int.Parse(shownMax), 10),
            (page.currentSettingInfo.combatPotentialMin, page.currentSettingInfo.combatPotentialMax, page.currentSettingInfo.amount));
    }

    static void Enter(InputField field, string text)
    {
        // Setting the text is not the end of an entry, so that event is raised by hand.
        field.Text = text;
        field.OnEndEdit.Raise(text);
    }
}
