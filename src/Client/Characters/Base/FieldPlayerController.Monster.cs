using static AssetBundleManager;

// Monsters, and summoned creatures that follow a player and are set up like monsters.
public partial class FieldPlayerController
{
    const string CollisionTemplate = "collisions/pipe_colision/pipe_colision";

    MobInfoResponsePacket? _info;

    public MonsterElement? monster { get; set; }
    public FieldMonsterStatusElement? monsterStatus { get; private set; }
    public byte mobActionType { get; set; }

    /// <summary>Whether the monster has separate animations for turning.</summary>
    public bool hasTurnAnim { get; private set; }

    /// <summary>Owner of a summoned creature.</summary>
    public ISummonMobInfo summonMobInfo = SummonMobInfo_None.instance;

    /// <summary>Whether the player's settings allow this summoned creature to be shown.</summary>
    public bool isPermitDispSummon { get; set; } = true;

    /// <summary>Effect that shows to which team a summoned creature belongs.</summary>
    public SceneObject? SummonIdentifyEffect { get; set; }
    public SummonEventElement.EventType SummonIdentifyEffectEventType { get; set; }

    /// <summary>Whether the character is visible from any distance.</summary>
    public bool ignore_range_disp;

    /// <summary>Whether the character is near enough to be drawn.</summary>
    public bool isRendering = true;

    /// <summary>
    /// Obstacle that belongs to the monster and moves with it, for example if the monster is a wall; null for most monsters.
    /// </summary>
    public CollisionObjectController? collisionCtrler { get; private set; }

    public int combatRank => monsterStatus?.combatRank ?? monster?.combatRank ?? 0;

    /// <summary>Sets up this character as a monster. Returns false if its ID or its model is unknown.</summary>
    public virtual bool InitMob(MobInfoResponsePacket info, MonsterElement? row, MobManager registry)
    {
        if (row is null || registry.GetMonsterMesh(row.msh_name) is not { } mesh)
            return false;
        Object.Layer = MorvikLayerMask.inst.ENEMY;
        _info = info;
        playerType = GameConstants.PlayerType.Mob;
        playerName = row.monster_jname;
        stHpRate = info.hp_rate_100;
        stBaseLevel = info.level;
        tall = row.tall;
        monsterStatus = info.fieldMobStatusNo > 0 ? GlobalResources.instance.fieldMonsterStatusData.Find(info.fieldMobStatusNo) : null;
        mobActionType = monsterStatus?.monsteraction_no ?? row.monsteraction_no;
        ConstantData.walkSpeed = row.status_mspd;
        ConstantData.runSpeed = row.status_mspd;
        walkSpeed = row.status_mspd;
        runSpeed = row.status_mspd;
        Wear(mesh.Clone());
        BecomeMonster(row);
        hasTurnAnim = charAnim!.Has("turn_l");
        deadAnimTime = charAnim[GetMobAnimationName(ActionAnimationType.Dead)]?.Length ?? deadAnimTime;
        PutOnAura(row.aura_id);
        MakeObstacle();
        AnimPlayWrapper(GetSysMotion(ActionAnimationType.Standby));
        if (!summonMobInfo.isSummonMob)
            charAnim.Sample();
        return true;
    }

    /// <summary>Gives the character the size and the hitboxes of a monster.</summary>
    public void BecomeMonster(MonsterElement row)
    {
        monster = row;
        if (row.model_scale != 0)
            Transform.LocalScale = new(row.model_scale);
        LearnDamageAreas(row);
        PlaceModel();
    }

    /// <summary>Plays a monster's voice: before it attacks, when it is hurt, or when it dies.</summary>
    public void CryOut(string occasion)
    {
        if (!IsMob || monster is not { msh_name: { Length: > 0 } name })
            return;
        // Larger monsters of the same kind have deeper voices.
        var pitch = monster.model_scale > 0 ? MathF.Pow(monster.model_scale, -0.3f) : 1;
        SceneManager.soundManager.AddSound(sound => sound.Vary(0.09f, pitch), $"Sound/monster/{name}_{occasion}", Transform.Position);
    }

    void PutOnAura(int itemNo)
    {
        if (itemNo <= 0 || GlobalResources.instance.itemData.Find(itemNo)?.GetModelPath(0) is not { Length: > 0 } path)
            return;
        var model = avatarObject;
        AssetBundleManager.instance.LoadAssetBundleObject((_, asset) =>
        {
            if (asset is not SceneObject stored || !model.Exists())
                return;
            var aura = stored.Clone(model);
            AvatarUtil.SetShape(aura, model);
            aura.Active = true;
        }, path + SceneManager.inst.graphicConfig.LowMonsterSuffix, LoadPriority.Height, CacheLifeTime.Scene);
    }

    /// <summary>Adds the obstacle of monsters that block characters in a special way, such as walls.</summary>
    void MakeObstacle()
    {
        if (collisionCtrler.Exists() || monster is not { collision_id: > 0 } row || _info is null || GameSystem.inst.dungeonController is { isWatching: true })
            return;
        if (GlobalResources.instance.objectCollisionData.Find(row.collision_id) is not { } shape)
            return;
        if (!shape.friend_collision && _info.teamType == PlayerController.inst.teamType)
            return;
        if (Templates.Create(CollisionTemplate, viewModelTrans?.Object ?? Object) is not { } obstacle)
            return;
        obstacle.Transform.LocalScale = shape.shape;
        collisionCtrler = obstacle.GetBelow<CollisionObjectController>();
        collisionCtrler?.teamType = _info.teamType;
        collisionCtrler?.includeAllyTeam = shape.friend_collision;
    }
}
