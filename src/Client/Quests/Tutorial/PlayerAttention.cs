/// <summary>
/// Tells whether the player has time for a tutorial lesson. Create it when the lesson starts, and call <see cref="Update"/> once a frame.
/// </summary>
sealed class PlayerAttention(TutorialActionElement lesson)
{
    /// <summary>
    /// Seconds on the main screen without a hit, in which the player can read the latest messages or finish what was more urgent than the
    /// lesson.
    /// </summary>
    public const double QuietSeconds = 6;

    /// <summary>Seconds that a lesson waits after a fight, because the character may already be running to the next enemy.</summary>
    const double RestSeconds = 3;

    double _quietAt = Clock.Now + QuietSeconds;
    double _restedAt;
    long _hp = OwnHp;
    bool _isHit;

    /// <summary>Time of the player's last input, including the sticks of a gamepad.</summary>
    public double LastInput { get; private set; }

    public void Update()
    {
        LastInput = PadInput.inst.anyAssignedPadInput ? Clock.Now : Math.Max(LastInput, Input.LastUsed);
        _isHit = UIManager.MainUIFocused && OwnHp < _hp;
        _hp = OwnHp;
        if (_isHit || !UIManager.MainUIFocused)
            _quietAt = Clock.Now + QuietSeconds;
        if (IsPlaceBusy || IsDead || PlayerController.inst is { foes.MayComeSoon: true })
            _restedAt = Clock.Now + RestSeconds;
    }

    /// <summary>
    /// Whether a lesson can stop the character now. Until then, walking does not interrupt it, because the player has not seen it yet.
    /// </summary>
    public bool IsFree =>
        IsOnMainScreen
        && !SceneManager.invalidGamePlay
        && !IsInMenu
        && HasWindows
        && Clock.Now >= _restedAt
        && (IsQuiet || !HasNews);

    /// <summary>Whether something is more urgent than a lesson that has already stopped the character.</summary>
    public bool IsNeededElsewhere =>
        IsPlaceBusy
        || IsDead
        || _isHit
        || IsAskedByOthers;

    public bool IsQuiet => Clock.Now >= _quietAt;

    // Also check for a window that the player has just opened, because it may not be visible yet.
    public static bool IsOnMainScreen => UIManager.MainUIFocused && !GameSystem.inst.nowWindowManager.Exists();

    static bool IsDead => PlayerController.inst is { isDead: true };

    static long OwnHp => PlayerController.inst?.playerStatus.hp ?? 0;

    static bool HasNews => InformTextWindow.isTelling || InformTextWindow.hasNews || TweenMessageManager.IsBusy;

    // Whether the player is choosing from the buttons of the main screen. A lesson that begins would close the menu. Once it has begun, it
    // leads through the menu itself.
    static bool IsInMenu => UIManager.inst.mainUI is { controlPadEnable: false } && !GameSystem.inst.tutorialFlowManager.isHeld;

    // Whether the windows to which lessons lead can be opened. While the character is riding, for example, they stay closed.
    static bool HasWindows => MainMenuExec.GetEnable(MainMenuExec.UIManagerKind.EQUIP);

    // Lessons about the place itself are an exception.
    bool IsPlaceBusy => (IsRoomRunning || IsInAHome) && !TutorialFlowManager.IsHere(lesson);

    // During a fight in a dungeon or other room, show no lessons, because the player's companions would continue alone. After the fight,
    // nothing may cover the rewards.
    static bool IsRoomRunning => GameSystem.inst.dungeonController?.GetState() is PvController.PvState.Playing or PvController.PvState.End;

    // Show no lessons in player houses, because players want to look around and arrange furniture there.
    static bool IsInAHome => MyRoomEdit.MyRoomEditManager.GetInstance().m_field_no > 0;

    // Whether a dialog has opened that does not belong to the lesson, such as a friend request. The hand points at dialogs of the lesson
    // itself.
    static bool IsAskedByOthers => UIGuideModalFinger.isShowGuide && CanvasManager.instance.focusedUIPanel is DialogBase question
        && UIGuideModalFinger.share.focusTarget is { } target && target.Object.GetAbove<DialogBase>() != question;
}
