/*
 * Adds the lines for attack, defence and accuracy to the right column, each in a new copy of the
 * right template, so SetContent has to clear that column first. ShowCombat picks the values for
 * fights against players, monsters or both. ShowAttack and ShowDefence then take the temporary
 * part out of each value and place it beside the rest, and ShowLine writes the result into the
 * cell. CombatValue.passing decides whether there is such a part at all; it is 0 while
 * isDifferenceShown is off.
 */
using SystemExtension.GameNumber;
using static StringTable.TableData;
using static StringTable;

// Stats for fights: attack, defence and accuracy.
public partial class StatusContentViewController
{
    /// <summary>
    /// Width to which a multiplier and its temporary part are padded with spaces on the left;
    /// longer texts are not cut.
    /// </summary>
    const int MultiplierDigits = 7;

    /// <param name="isChanged">Whether the map or a level sync has changed the value.</param>
    /// <param name="active">Temporary part of the value.</param>
    readonly record struct CombatValue(int value, bool isChanged, int active)
    {
        /// <summary>
        /// Temporary part that is shown separately; 0 if the map has changed the value, which is then shown as a whole.
        /// </summary>
        public int passing => isDifferenceShown && !isChanged ? active : 0;
    }

    void ShowCombat(ChrStatResponsePacket s)
    {
        var isSplit = Tables.constData.enableSplitEquipSpecialUpgrade;
        CombatValue atkToPlayer = new(s.inAtkToPlayer, s.hasComplementAtkToPlayer, s.beforeAdjustLevel_ActiveAddAtkToPlayer),
            atkToMob = new(s.inAtkToMob, s.hasComplementAtkToMob, s.beforeAdjustLevel_ActiveAddAtkToMob),
            matkToPlayer = new(s.inMatkToPlayer, s.hasComplementMatkToPlayer, s.beforeAdjustLevel_ActiveAddMatkToPlayer),
            matkToMob = new(s.inMatkToMob, s.hasComplementMatkToMob, s.beforeAdjustLevel_ActiveAddMatkToMob);
        // Without the split, isShowPlayerMode has no effect here, and OnCreate hides the button
        // that switches it.
        if (isSplit && !isShowPlayerMode)
        {
            ShowAttack("status_ATK", StatusMainUI55, atkToMob, atkToMob);
            ShowAttack("status_MATK", StatusMainUI56, matkToMob, matkToMob);
            ShowDefence("status_DEF", StatusMainUI57,
                new(s.inAddDefToMob, s.hasComplementMltDefToMob, s.beforeAdjustLevel_ActiveAdd_AddDefToMob), s.beforeAdjustLevel_PassiveAdd_AddDefToMob,
                new(s.inMultipleDefToMob, s.hasComplementAddDefToMob, s.beforeAdjustLevel_ActiveAddDefToMob), s.beforeAdjustLevel_PassiveAddDefToMob);
            ShowDefence("status_MDEF", StatusMainUI58,
                new(s.inAddMdefToMob, s.hasComplementMltMdefToMob, s.beforeAdjustLevel_ActiveAdd_AddMdefToMob), s.beforeAdjustLevel_PassiveAdd_AddMdefToMob,
                new(s.inMultipleMdefToMob, s.hasComplementAddMdefToMob, s.beforeAdjustLevel_ActiveAddMdefToMob), s.beforeAdjustLevel_PassiveAddMdefToMob);
        }
        else
        {
            // With the split, the same value is passed twice, and its mean is the value itself.
            // Without it, attack is the mean of the values against players and monsters, while the
            // defence lines below use the values against players.
            ShowAttack("status_ATK", isSplit ? StatusMainUI51 : StatusMainUI27, atkToPlayer, isSplit ? atkToPlayer : atkToMob);
            ShowAttack("status_MATK", isSplit ? StatusMainUI52 : StatusMainUI28, matkToPlayer, isSplit ? matkToPlayer : matkToMob);
            ShowDefence("status_DEF", isSplit ? StatusMainUI53 : StatusMainUI29,
                new(s.inAddPhysicDefToPlayer, s.hasComplementMltDefToPlayer, s.beforeAdjustLevel_ActiveAdd_AddDefToPlayer), s.beforeAdjustLevel_PassiveAdd_AddDefToPlayer,
                new(s.inMultiplePhysicDefToPlayer, s.hasComplementAddDefToPlayer, s.beforeAdjustLevel_ActiveAddDefToPlayer), s.beforeAdjustLevel_PassiveAddDefToPlayer);
            ShowDefence("status_MDEF", isSplit ? StatusMainUI54 : StatusMainUI30,
                new(s.inAddMdefToPlayer, s.hasComplementMltMdefToPlayer, s.beforeAdjustLevel_ActiveAdd_AddMdefToPlayer), s.beforeAdjustLevel_PassiveAdd_AddMdefToPlayer,
                new(s.inMultipleMdefToPlayer, s.hasComplementAddMdefToPlayer, s.beforeAdjustLevel_ActiveAddMdefToPlayer), s.beforeAdjustLevel_PassiveAddMdefToPlayer);
        }
        ShowLine("status_HIT", StatusMainUI31, $"{s.inHIT:#,0}", ColorOf(s.isLevelSyncHit), "", AddedTagColor);
    }

    void ShowAttack(string icon, TableData name, CombatValue a, CombatValue b)
    {
        // While the difference is shown, two values of 46 with temporary parts of 6 give 40 and
        // +6. If the map has changed one of them, its passing is 0, so the mean of 0 and 6 is 3,
        // and the line reads 43 and +3.
        var passing = Mean(a.passing, b.passing);
        ShowLine(icon, name, Short(Mean(a.value, b.value) - passing), ColorOf(a.isChanged || b.isChanged), AddValueText(passing, isShrink: true), AddedTagColor);
    }

    void ShowDefence(string icon, TableData name, CombatValue flat, int passiveFlat, CombatValue multiplier, int passiveMultiplier)
    {
        var (value, share) = isDifferenceShown ? (flat.value + passiveFlat, multiplier.value + passiveMultiplier) : (flat.value, multiplier.value);
        // The colours are written as tags, because the flat part and the multiplier share one text
        // but may differ in colour.
        var text = $"<color={ColorOf(flat.isChanged).ToTag()}>{Short(value - flat.passing)}</color>";
        var added = AddValueText(flat.passing, isShrink: true);
        // Adds the multiplier in brackets. Many characters have none, and then it is left out.
        if (share != 0 || multiplier.passing != 0)
        {
            text += $"(<color={ColorOf(multiplier.isChanged).ToTag()}>{Short(share - multiplier.passing),MultiplierDigits}</color>)";
            added += multiplier.passing != 0 ? $"({AddValueText(multiplier.passing, isShrink: true, MultiplierDigits)})" : "";
        }
        ShowLine(icon, name, text, defaultColor, added, defaultColor);
    }

    /// <summary>
    /// The texts that base stats use for spent points and bonuses stay empty; combat stats fill
    /// only the last columns of the cell.
    /// </summary>
    void ShowLine(string icon, TableData name, string value, Color color, string added, Color addedColor) =>
        contentView.rightStatusCellTemplate.AddCopy().UpdateCell(icon, GetStringTable(name), "", "", "", "", "", defaultColor, AddedTagColor, defaultColor, AddedTagColor,
            value, color, added, addedColor);

    /// <summary>
    /// Rounds halves up: 45 and 46 give 46, while -3 and -2 give -2.
    /// </summary>
    static int Mean(int a, int b) => (int)MathF.Ceiling((a + b) * 0.5f);

    static string Short(int value) => value.NumberText(isDigit: false, isShrink: true, isColor: false);
}
