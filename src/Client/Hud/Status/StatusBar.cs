using System.Globalization;

/// <summary>Shows the hit points, mana (SP), level and experience of the player's own character.</summary>
public sealed class StatusBar : Component
{
    const float ExpAnimationSpeed = 3, AlmostFull = 0.99f, Near = 0.01f, TrailSpeed = 0.6f;

    [Bound] ProfileIcon _profileIcon = null!;
    [Bound] Image _hpImage = null!, _spImage = null!, _expImage = null!;
    [Bound] Text _hpText = null!, _maxHpText = null!, _spText = null!, _maxSpText = null!, _lvText = null!;
    [Bound] Text? _nameText;

    /// <summary>Second gauge behind the hit points, which shows the lost amount for a moment.</summary>
    [Bound] Image? _hpTrail;

    [field: Bound] public Button iconButton { get; } = null!;

    /// <summary>Actual level and experience. The gauge may show less while its animation is running.</summary>
    public short reserveLevel { get; private set; }
    public float reserveExpRate { get; private set; }
    public short currentLevel { get; private set; }

    public GameEvent<MainMenuExec.UIManagerKind> onIconSelect { get; } = new();

    public void SetStatus(PlayerStatus status) => SetStatus(status, immediate: true);

    public void SetStatus(PlayerStatus status, bool immediate)
    {
        Show(_hpImage, _hpText, _maxHpText, status.hp, status.maxHp);
        Show(_spImage, _spText, _maxSpText, status.sp, status.maxSp);
        _nameText?.Value = PlayerController.inst?.playerName ?? "";
        reserveLevel = status.level;
        reserveExpRate = Part(status.experience, status.needExperience);
        if (immediate)
            UpdateExpImmediate();
    }

    /// <summary>Updates the bar. A gain of experience is animated, a lost level is shown at once.</summary>
    public void UpdateStatus(PlayerStatus status, bool isNewSet) => SetStatus(status, isNewSet || status.level < reserveLevel);

    public void UpdateExpImmediate()
    {
        ShowLevel();
        _expImage.FillAmount = reserveExpRate;
    }

    /// <summary>Loads the picture that the player has chosen for the character.</summary>
    public void LoadCharacterIcon()
    {
        if (PlayerController.inst is { playerNo: > 0 } player)
            CommonUtilBase.StartCoroutine(_profileIcon.LoadPlayerIconImage(player.playerNo, isForce: true));
    }

    public void OnClickIconButton() => onIconSelect.Raise(MainMenuExec.UIManagerKind.PROFILE);

    protected override void OnCreate() => iconButton.OnClick.Add(OnClickIconButton);

    protected override void OnUpdate()
    {
        _hpTrail?.FillAmount = Math.Max(_hpImage.FillAmount, _hpTrail.FillAmount - (float)Clock.Delta * TrailSpeed);
        var part = Math.Clamp((float)Clock.Delta * ExpAnimationSpeed, 0, 1);
        var fill = _expImage.FillAmount;
        if (reserveLevel > currentLevel)
        {
            if (fill < AlmostFull)
            {
                _expImage.FillAmount = float.Lerp(fill, 1, part);
                return;
            }
            ShowLevel();
            _expImage.FillAmount = 0;
        }
        else if (fill != reserveExpRate)
            _expImage.FillAmount = Math.Abs(fill - reserveExpRate) > Near ? float.Lerp(fill, reserveExpRate, part) : reserveExpRate;
    }

    void ShowLevel()
    {
        currentLevel = reserveLevel;
        _lvText.Value = currentLevel.ToString(CultureInfo.InvariantCulture);
    }

    static void Show(Image gauge, Text value, Text max, long amount, long most)
    {
        gauge.FillAmount = Part(amount, most);
        value.Value = amount.ToString(CultureInfo.InvariantCulture);
        max.Value = most.ToString(CultureInfo.InvariantCulture);
    }

    // Fraction of the gauge that is filled. At the highest level no more experience is needed, so the gauge is empty.
    static float Part(long value, long whole) => whole > 0 ? Math.Clamp((float)value / whole, 0, 1) : 0;
}
