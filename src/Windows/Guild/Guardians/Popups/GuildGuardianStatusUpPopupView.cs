/*
 * Shows a row for each status value, in which the player spends free points. SetData creates the
 * rows, and each change in one of them leads to UpdateSkillPoint, which sets new limits for all.
 * On confirming, the chosen points are added to those already spent and passed to onSubmitButton;
 * the server is not called from here.
 */
using static GELM.GuildGuardianStatus;

namespace GELM;

/// <summary>Lets the player spend a guardian's status points.</summary>
public sealed class GuildGuardianStatusUpPopupView : GuildGuardianPopupView
{
    [Bound] Text _statusPointValueText = null!;
    [Bound] GuildGuardianStatusUpBar _originBar = null!;

    /// <summary>
    /// Filled by SetData, and empty if the guardian's monster or its gains are unknown.
    /// </summary>
    readonly Dictionary<StatusType, GuildGuardianStatusUpBar> statusBarDic = [];

    /// <summary>Called when the player confirms, with the guardian's new total status points.</summary>
    public Action<GuardianData>? onSubmitButton { get; set; }

    public static GuildGuardianStatusUpPopupView Create(GuildGuardianBreedingData guardian)
    {
        var popup = Create<GuildGuardianStatusUpPopupView>(nameof(GuildGuardianStatusUpPopupView));
        popup.SetData(guardian);
        return popup;
    }

    public void SetData(GuildGuardianBreedingData breedingData)
    {
        // Without both table entries there are no rows and no submit handler, a case that
        // SelectFirstObject allows for.
        if (breedingData is not { monsterElement: { } monster, infoListElement: { } gain, guardianData: var now })
            return;
        // Each row gets the monster's own value, the points spent so far and the gain for each
        // point.
        Add(StatusType.Hp, monster.status_mhp, now.mhp, gain.hp);
        Add(StatusType.Atk, monster.weapon_min_atk, now.atk, gain.atk);
        Add(StatusType.MAtk, monster.weapon_min_magatk, now.matk, gain.matk);
        Add(StatusType.Def, monster.protector_phydef, now.def, gain.def);
        Add(StatusType.MDef, monster.protector_magdef, now.mdef, gain.mdef);
        Add(StatusType.Cri, monster.status_dex, now.cri, gain.cri);
        // Needs all six rows in place, because it adds up their counts.
        UpdateSkillPoint(breedingData.point);
        // Sends totals, not differences: with 4 points in mhp and 2 more chosen, mhp is 6. The
        // other fields, such as uid, are carried over by the with expression. Count finds each
        // type because this handler is added only after all rows exist.
        submitButton.OnClick.Add(() => onSubmitButton?.Invoke(now with
        {
            mhp = now.mhp + Count(StatusType.Hp), atk = now.atk + Count(StatusType.Atk), matk = now.matk + Count(StatusType.MAtk),
            def = now.def + Count(StatusType.Def), mdef = now.mdef + Count(StatusType.MDef), cri = now.cri + Count(StatusType.Cri),
        }));

        void Add(StatusType type, long value, int points, float gain)
        {
            var bar = _originBar.AddCopy();
            statusBarDic[type] = bar;
            bar.SetData(type, value, points, gain);
            bar.countInput.onValueChangedEvent.Add(_ => UpdateSkillPoint(breedingData.point));
        }
    }

    /// <summary>
    /// Falls back to the submit button when there is no Hp row.
    /// </summary>
    public override void SelectFirstObject() => (statusBarDic.GetValueOrDefault(StatusType.Hp)?.countInput.upButton ?? (Selectable)submitButton).Select();

    int Count(StatusType type) => statusBarDic[type].countInput.nowCount;

    // Limits each row so that all rows together never spend more points than the guardian has.
    void UpdateSkillPoint(int stockPoint)
    {
        var spent = statusBarDic.Values.Sum(bar => bar.countInput.nowCount);
        // A row may keep its own points and take all that are left. With 10 points in stock, 3 in
        // Hp and 2 in Atk, 5 are left, so the limits are 8 for Hp, 7 for Atk and 5 for each other
        // row.
        foreach (var bar in statusBarDic.Values)
            bar.countInput.maxCount = bar.countInput.nowCount + stockPoint - spent;
        _statusPointValueText.Value = $"{stockPoint - spent:#,0}";
        submitButton.Interactable = spent > 0;
    }
}

/// <summary>A status value, now and after the chosen points are spent.</summary>
public sealed class GuildGuardianStatusUpBar : Component
{
    [Bound] Image _icon = null!;
    [Bound] Text _titleText = null!;
    [Bound] Text _currentStatusText = null!;
    [Bound] Text _fixedPointText = null!;
    [Bound] Text _featureStatusText = null!;

    [field: Bound] public CountInput countInput { get; } = null!;

    /// <summary>
    /// Sets no upper limit, since that depends on the other rows and comes from UpdateSkillPoint.
    /// </summary>
    public void SetData(StatusType type, long value, int points, float gain)
    {
        _titleText.Value = GetTitleText(type);
        SpritePackManager.instance.GetSprite(_icon, SpritePackManager.AtlasType.Icon, GetMainSpriteAtlasName(type));
        _currentStatusText.Value = $"{value:#,0}";
        _fixedPointText.Value = $"{points:#,0}";
        countInput.minCount = 0;
        countInput.nowCount = 0;
        countInput.onValueChangedEvent.Add(Show);
        Show(0);

        void Show(int count)
        {
            // A value of 100 with a gain of 1.5, 4 points spent and 2 chosen gives 100 + 1.5 × 6 =
            // 109. The cast makes the sum a double, because a float would lose digits of large
            // values.
            var text = $"{value + (double)gain * (points + count):#,0}";
            _featureStatusText.Value = count == 0 ? text : $"<color=#00ff00>{text}</color>";
        }
    }
}
