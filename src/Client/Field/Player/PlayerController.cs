using System.Collections;
using Condition;
using Morvik.AutoGuide;

/// <summary>The player's own character.</summary>
public sealed partial class PlayerController : FieldPlayerController
{
    /// <summary>Distance in metres within which the server sends other characters.</summary>
    public float xxxx_recieve_radius = 60;

    public static PlayerController inst { get; private set; } = null!;

    public PlayerStatus playerStatus { get; } = new();
    public AutoGuidePlayerController autoGuideController { get; private set; } = null!;
    public PlayerCamera playerCamera { get; private set; } = null!;

    public bool prevIsLevelMax;
    public bool is_taking_screenshot { get; set; }

    /// <summary>Whether the player only watches through the camera. The character is then invisible and cannot be targeted.</summary>
    public bool is_camera_man
    {
        get;
        set
        {
            // Ends gestures such as sitting, because the chair may be moved while the character is invisible.
            if (value)
                BreakEmotion();
            else
                ForgetGround();
            field = value;
            avatarObject?.Active = !value;
            ShadowObj?.Active = !value;
            PetCtrl?.isVisible = !value;
        }
    }

    public float sqr_xxxx_recieve_radius => xxxx_recieve_radius * xxxx_recieve_radius;
    public bool isHPMax => playerStatus.hp >= playerStatus.maxHp;
    public bool isSPMax => playerStatus.sp >= playerStatus.maxSp;
    public bool isDpMax => playerStatus.currentDp >= playerStatus.maxDp;

    /// <summary>A character that is transformed into a creature has no voice.</summary>
    public override string VoiceID => isFixedAvatar ? VoiceSoundManager.NONE_VOICEPACK : SceneManager.inst.charaUniqueConfig.voicePackId;

    public override int jobNo
    {
        get => playerStatus.featureNo;
        set { }
    }

    public override bool IsLevelMax
    {
        get => playerStatus.isLevelMaxBonus;
        set => playerStatus.isLevelMaxBonus = value;
    }

    public override int ReincarnationCount
    {
        get => playerStatus.reincarnationCount;
        set => playerStatus.reincarnationCount = value;
    }

    public override ElementType extraElementType
    {
        get => playerStatus.extraElementType;
        set { }
    }

    public override int AttackElementNo => playerStatus.atkElementNo;

    /// <summary>Updates the guild. Other characters may then look different, because the guild decides who counts as a friend.</summary>
    public override IEnumerator UpdateGuildInfo()
    {
        yield return base.UpdateGuildInfo();
        SceneManager.opcManager.opcList.ForEach(other => other.UpdateGraphicsQualityByOptionSetting());
        SceneManager.mobManager.UpdateSummonDispSetting();
        // Updates the chat channels, because members of an alliance have an additional one.
        GameSystem.inst.chatDatas.CheckRemarkType();
        UIManager.inst.mainUI?.UpdateSetting(SceneManager.inst.mainUIConfig);
    }

    protected override void OnCreate()
    {
        inst = this;
        base.OnCreate();
        m_condition_manager = new PlayerConditionManager(this);
        playerType = GameConstants.PlayerType.Pc;
        teamType = GameConstants.TeamType.Pc;
        autoGuideController = Object.GetOrAdd<AutoGuidePlayerController>();
        playerCamera = Object.GetOrAdd<PlayerCamera>();
        playerCamera.Enabled = false;
        Object.GetOrAdd<PlayerEars>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        playerCamera.ResetDistance();
        playerStatus.onChangeExtraElementType += () => overheadPanel?.UpdateElementIcon();
    }
}
