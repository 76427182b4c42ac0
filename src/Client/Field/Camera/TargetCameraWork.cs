/// <summary>Keeps the character that the player has hit in view for a while.</summary>
[HookOrder(Late = 5)]
public sealed class TargetCameraWork : Component
{
    const float keepTimeLimit = 10, keepDistanceLimit = 10;
    const float dragCancelThreashold = 0.01f;

    PlayerController? player;
    SceneObject? mark;
    float restTime, dragDist;

    public FieldPlayerController? target
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            Mark(value);
        }
    }

    public bool isEnabled => !PlayerController.isAutoPlayActing && SceneManager.inst is { controlConfig.battleStyle: ControlConfig.BattleStyleType.Support };

    public void SetTarget(FieldPlayerController character)
    {
        target = character;
        dragDist = 0;
        restTime = keepTimeLimit;
    }

    public void TargetInit()
    {
        target = null;
        dragDist = 0;
        restTime = 0;
    }

    protected override void OnLateUpdate()
    {
        if (!player.Exists())
        {
            if (!PlayerController.inst.Exists())
                return;
            player = PlayerController.inst;
            player.attackCollisionManager.onHitEvent.Add(Hit);
        }
        if (!isEnabled)
            TargetInit();
        if (!target.Exists())
        {
            target = null;
            return;
        }
        dragDist += TouchButtonManager.GetAnalogData((int)TouchButtonManager.StyckTipe.Styck1).Length();
        restTime -= (float)Clock.Delta;
        if (restTime <= 0 || dragDist > dragCancelThreashold || target.isDead || target.isHiding || player.isDead
            || Vector3.Distance(target.Transform.Position, player.Transform.Position) >= keepDistanceLimit)
            TargetInit();
        else
            player.playerCamera.setSkillMode(target.Transform.Position, player.Transform.Position);
    }

    /// <summary>Shows a ring around the feet of the character that the next attack will aim at.</summary>
    void Mark(FieldPlayerController? character)
    {
        if (mark.Exists())
            mark.Destroy();
        mark = character.Exists() ? EffectManager.GetTargetObject(character.Object) : null;
    }

    // While the camera follows a target, hits on other characters do not change the target.
    void Hit(FieldPlayerController hit)
    {
        if (hit != player && isEnabled && (!target.Exists() || target == hit))
            SetTarget(hit);
    }
}
