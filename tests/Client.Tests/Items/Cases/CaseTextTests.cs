/*
 * Checks the summary texts built from the bonuses of three kinds of case. The constructor loads
 * short labels into the string table, and the expected strings are made of these labels plus
 * formatted numbers. The utilities are called directly, without a server or game loop.
 */
using static StringTable.TableData;

public class CaseTextTests : GameTest
{
    public CaseTextTests()
    {
        foreach (var (key, text) in new[]
        {
            (ConditionCaseUI11, "Stun"), (ConditionCaseUI32, "Dash"), (CrystalCaseMenuUI21, "Gems"), (CrystalCaseMenuUI22, "Critical "), (CrystalCaseMenuUI28, "Weight "),
            (StatusMainUI12, "STR"), (StatusMainUI13, "INT"), (StatusMainUI14, "VIT"), (StatusMainUI15, "MEN"), (StatusMainUI16, "DEX"),
            (ElementCaseUI10, "Guard"), (ElementCaseUI11, "Fire"), (ElementCaseUI25, "End"), (ElementCaseUI29, "Power"), (Common_Empty_Message, "Nothing"),
        })
            StringTable.SetStringTable(key, text);
    }

    [Fact]
    public void StatusResistancesAreListedWithIcons()
    {
        Assert.Empty(ConditionCaseUtil.GetTotalAddStatusString(new()));
        // Fractions become percentages, so 0.05 reads +5%. Stun comes first although it is set
        // last, so the order is the utility's own.
        Assert.Equal([new("StunIcon", "Stun +5%"), new("seal", "Dash -1.5%")],
            ConditionCaseUtil.GetTotalAddStatusString(new() { resist_restrictDash = -0.015f, resist_stun = 0.05f }));
    }

    /// <summary>
    /// Only the two non-zero rates get a line, whereas the five basic values are listed even at +0.
    /// </summary>
    [Fact]
    public void BeadBonusListOmitsRatesThatAreZero() => Assert.Equal("Gems\nCritical +10%\nWeight +30\nSTR+0\nINT-2\nVIT+0\nMEN+0\nDEX+0\n",
        CrystalCaseUtil.GetSoulGemTotalAddStatusString(new() { soulgem_add_weapon_critical = 0.1f, soulgem_add_bag_weight_limit = 30, soulgem_add_int = -2 }));

    [Fact]
    public void ElementBonusesAreGroupedUnderHeadings()
    {
        // No label is loaded for attribute 7, and such an entry leaves neither a line nor a
        // heading, only the message for an empty list.
        HighElementCaseStatus[] fire = [new() { attribute = 1, level = 3, value = 0.125f }], unknown = [new() { attribute = 7, level = 1, value = 1 }];
        Assert.Equal("Nothing\n\nEnd", ElementCaseUtil.GetTotalAddStatusString(new HighElementCaseGetStatusResponsePacket { up_statusS = unknown }));
        Assert.Equal("Guard\nFire ★3.00 12.50%\n\nEnd", ElementCaseUtil.GetTotalAddStatusString(new HighElementCaseGetStatusResponsePacket { resist_statusS = fire }));
        Assert.Equal("Power\nFire ★3.00 12.50%\n\nGuard\nFire ★3.00 12.50%\n\nEnd",
            ElementCaseUtil.GetTotalAddStatusString(new HighElementCaseGetStatusResponsePacket { up_statusS = fire, resist_statusS = fire }));
    }
}
