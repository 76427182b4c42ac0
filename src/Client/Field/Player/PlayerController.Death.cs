using static FieldPlayerController.ActionAnimationType;

// Death and revival of the player's own character.
public partial class PlayerController
{
    const float revivalFade = 0.3f, revivalEffectTime = 3;

    double deadRemTime;

    /// <summary>Whether the dying character is still falling to the ground.</summary>
    public bool deadLogoutWaiting { get; private set; }

    /// <summary>Whether the revived character is still getting up.</summary>
    public bool IsRreviving { get; private set; }

    public override void Kill() => Kill(isDowned: false);

    /// <summary>Kills the character. It falls down; if <paramref name="isDowned"/> is set, it already lies on the ground.</summary>
    public void Kill(bool isDowned)
    {
        base.Kill();
        // Players who get up beside a strong monster may want to get away from it first.
        _quarry = null;
        _way.Stop();
        playerStatus.hp = 0;
        deadLogoutWaiting = true;
        deadRemTime = remTime - fadeOutTime;
        if (isDowned)
            AnimPlayWrapper(GetSysMotion(DeadDown));
        else
            UISoundManager.PlaySound(UISoundManager.SoundType.Fall);
        jumpCount = 0;
        SheatheCountCancel();
        m_condition_manager.StartNormal();
        if (ShortCutManager.m_inst is { } shortcuts)
            shortcuts.StartTask(shortcuts.ShortcutSkillLearningCheck());
    }

    public void Revival()
    {
        Revive(100);
        IsRreviving = true;
        deadLogoutWaiting = false;
        StopSkill(false);
        var seconds = SceneManager.inst.currentField is { isLobby: true } ? ShowRevival() : 0;
        deadRemTime = Clock.Now + seconds;
        if (playerStatus.hp > 0)
            SetHpRate(playerStatus.hp, playerStatus.maxHp);
        var safeTime = SceneManager.inst.invincibleReviveTime;
        NetManager.inst.SpecifiedSecondDamageAnnul(seconds + safeTime, false);
        if (safeTime > 0 && GameSystem.inst.dungeonController is not { isDecided: true })
            InformTextWindow.ShowText(string.Format(StringTable.ShelteredFor, safeTime), isDuplicationCheck: true);
    }

    /// <summary>Updates the hit points from a message of the server.</summary>
    public void SetHpRate(long hp, long maxHp)
    {
        playerStatus.maxHp = maxHp;
        playerStatus.hp = hp;
        stHpRate = maxHp > 0 ? (int)(Math.Max(hp, 0) * 100 / maxHp) : 0;
        overheadPanel?.lifebar.UpdateHpRate();
    }

    void EndDeadWait()
    {
        if (Clock.Now < deadRemTime)
            return;
        if (isDead)
            deadLogoutWaiting = false;
        else
            IsRreviving = false;
    }

    float ShowRevival()
    {
        var motion = GetSysMotion(ActionAnimationType.Revival);
        AnimCrossFadeWrapper(motion, revivalFade);
        AnimCrossFadeQueuedWrapper(GetSysMotion(Standby), revivalFade);
        if (SceneManager.effectManager.GetSystemEffectObjectByID("REVIVAL") is { } effect)
        {
            effect.Transform.Position = Transform.Position;
            effect.Destroy(revivalEffectTime);
        }
        SceneManager.soundManager.AddSound("Sound/023_EFFECT_RECOVERY", Transform.Position);
        return motion is not null && charAnim?[motion.motion_name] is { } state ? state.Length : 0;
    }
}
