using System.Collections;
using Condition;
using Morvik.AutoGuide;

/// <summary>The player's own character.</summary>
public sealed partial class PlayerController : FieldPlayerController
{
    /// <summary>Metres within which other characters are received from the server.</summary>
    public float xxxx_recieve_radius = 60;

    public static PlayerController inst { get; private set; } = null!;

    public PlayerStatus playerStatus { get; } = new();
    public AutoGuidePlayerController autoGuideController { get; private set; } = null!;
    public PlayerCamera playerCamera { get; private set; } = null!;

    public bool prevIsLevelMax;
    public bool is_taking_screenshot { get; set; }

    /// <summary>Whether the character only films the scene. It is then neither visible nor a target.</summary>
    public bool is_camera_man
    {
        get;
        set
        {
            // The chair on which the character sits may be moved in the meantime.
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

    /// <summary>In another creature's body the character has no voice.</summary>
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

    /// <summary>Updates the guild. It decides who counts as a friend, and so how other characters look.</summary>
    public override IEnumerator UpdateGuildInfo()
    {
        yield return base.UpdateGuildInfo();
        SceneManager.opcManager.opcList.ForEach(other => other.UpdateGraphicsQualityByOptionSetting());
        SceneManager.mobManager.UpdateSummonDispSetting();
        // The chat has one more channel for members of an alliance.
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
