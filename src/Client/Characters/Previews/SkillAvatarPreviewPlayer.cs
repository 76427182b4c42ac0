/*
 * Runs skills on a preview character and sheathes its weapons afterwards. Each StartSkill overload
 * stops the current show before a skill goes to skillContoroler. OnUpdate then drives the show
 * through UpdateShow: once a skill has ended, it starts the next one of skillElements, or returns
 * to standby and starts SheatheTask. While a list is shown, skillChainLogCnt is the number of
 * skills started from it, and so the index of the next one. The preview also takes over the sound
 * listener on creation, and GiveEarsBack returns it.
 */
using System.Collections;
using static SkillControler;

/// <summary>A preview in which a character demonstrates a skill, or several in a row.</summary>
public sealed class SkillAvatarPreviewPlayer : AvatarPreviewPlayer
{
    /// <summary>
    /// Added to sheatheCountStartTime in isAttacking: with a start time of 20, the preview counts
    /// as attacking until 21.
    /// </summary>
    const float PreviewDelayAfterCast = 1;

    readonly List<SkillElement> skillElements = [];
    AudioListener? audioListener;
    TaskHandle? sheatheTask;
    int skillChainLogCnt;

    /// <summary>Whether a skill is being demonstrated, or has just ended.</summary>
    public bool isAttacking => skillContoroler.isAttacking() || Clock.Now < sheatheCountStartTime + PreviewDelayAfterCast;

    public override bool IsSkillPrview => true;

    public void StartSkill(SkillElement skill, ChainType chainType)
    {
        StopShow();
        Start(skill, chainType);
        skillChainLogCnt++;
    }

    /// <summary>
    /// Looks up the skill that fits the weapons in both hands. If there is none, the earlier show
    /// has still been stopped and nothing new starts.
    /// </summary>
    public void StartSkill(SkillItemElement skillItem, ChainType chainType)
    {
        StopShow();
        if (GlobalResources.instance.skillData.Find(skillItem.charge0_normal_skill_id, rightEquipWeaponType, leftEquipWeaponType) is { } skill)
            Start(skill, chainType);
    }

    public void StartSkill(List<SkillElement> skills, ChainType chainType)
    {
        StopShow();
        skillElements.Clear();
        // Copied, so that the show does not depend on what the caller later does with its list.
        skillElements.AddRange(skills);
        // Must be reset before the first skill starts, because that start raises it to 1.
        skillChainLogCnt = 0;
        InitWeaponTrans();
        if (skills.Count > 0)
            StartSkill(skills[0], ChainType.None);
    }

    public override TaskHandle DisplayStart(AvatarDisplay? avatar, Camera? previewCamera)
    {
        StopShow();
        return base.DisplayStart(avatar, previewCamera);
    }

    public override void DestroyRequest()
    {
        GiveEarsBack();
        base.DestroyRequest();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        playerType = GameConstants.PlayerType.Opc;
        teamType = GameConstants.TeamType.Pc;
        if (PlayerController.inst is { } own)
        {
            playerName = own.playerName;
            guildNo = own.guildNo;
            alliNo = own.alliNo;
        }
        // Sounds of the skills are heard from the preview character's position.
        audioListener = Object.Add<AudioListener>();
        SceneManager.soundManager.audioListenerTransform = Transform;
        CastShadow();
    }

    protected override void OnUpdate()
    {
        if (avatarObject.Exists())
            UpdateShow();
        base.OnUpdate();
    }

    // A change of maps destroys the preview without closing it, so the sound listener is restored here.
    protected override void OnDestroy()
    {
        GiveEarsBack();
        base.OnDestroy();
    }

    /// <summary>
    /// Runs from both DestroyRequest and OnDestroy. The comparison makes a second run harmless, and
    /// leaves the listener alone if something else has taken it over in the meantime.
    /// </summary>
    void GiveEarsBack()
    {
        audioListener?.Enabled = false;
        if (SoundManager.instance is { } sounds && sounds.audioListenerTransform == Transform)
            sounds.audioListenerTransform = PlayerController.inst?.Transform;
    }

    void UpdateShow()
    {
        // Read before the update, which can end the skill. The difference marks the one update in
        // which the skill ended, so that standby and sheathing start only once.
        var wasAttacking = skillContoroler.isAttacking();
        skillContoroler.Update();
        attackCollisionManager.Update();
        if (skillContoroler.isAttacking())
            return;
        if (skillChainLogCnt < skillElements.Count)
        {
            // With two skills, the counter is 1 after the first, so the type of element 0 decides
            // whether element 1 follows. That start raises the counter to 2, and the next ending
            // leads to standby.
            if (skillChainLogCnt > 0 && skillElements[skillChainLogCnt - 1].derivation_type is 1 or 2)
                StartSkill(skillElements[skillChainLogCnt], ChainType.ComboOrContinuous);
        }
        else if (wasAttacking)
        {
            AnimCrossFadeWrapper(GetSysMotion(ActionAnimationType.Standby));
            SetSheatheCount(Clock.Now);
            sheatheTask = StartTask(SheatheTask());
        }
    }

    void Start(SkillElement skill, ChainType chainType) => skillContoroler.StartSkill(skill, chainType, Transform.Forward);

    void StopShow()
    {
        skillContoroler.StopSkill(true);
        attackCollisionManager.Dispose();
        // A waiting task of the previous skill would otherwise sheathe the weapons in the middle
        // of the next one.
        sheatheTask?.Stop();
        SheatheCancel();
    }

    IEnumerator SheatheTask()
    {
        yield return new Seconds(sheatheMaxTime);
        SheatheMotionPlay();
        while (UpdateSheathing())
            yield return null;
    }
}
