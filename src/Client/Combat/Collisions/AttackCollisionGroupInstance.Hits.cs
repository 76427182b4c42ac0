// Records the characters hit by an attack, limits repeated hits, and shows the effects of a hit.
public partial class AttackCollisionGroupInstance
{
    /// <summary>Hit effects on other characters are shown only within this distance in metres from the player's own character.</summary>
    const float hitEffCreateDis = 20;

    const float HitStopUnit = 0.1f;

    /// <summary>Seconds for which the player's own character freezes when its weapon hits. The target freezes for longer.</summary>
    const float OwnHitStop = 0.05f;

    /// <summary>Range within which the pitch of hits varies.</summary>
    const float HitSoundSpread = 0.07f;

    readonly List<HitInfo> hitHistry = [];

    bool isAfterVanish;
    int multiDmgCount;
    float multiDmgInterval;
    byte byHitStopValue;
    Config.GraphicConfig.QualityType quality;

    /// <summary>Number of times that a character was hit by this attack, and the time of the latest hit.</summary>
    public readonly record struct HitInfo(FieldPlayerController player, int hitCount, double hitLastTime);

    void TakeRules()
    {
        if (atkCols.FirstOrDefault() is { } first)
        {
            isAfterVanish = first.hit_target_vanish;
            multiDmgCount = first.multistage_damage_count;
            multiDmgInterval = first.multistage_damage_interval / currentSpeed;
        }
        byHitStopValue = atkColGroups.FirstOrDefault()?.hit_stop_enable ?? 0;
        if (owner_opt.Exists())
            quality = SceneManager.inst.graphicConfig.GetEffectQualityType(owner_opt);
    }

    bool CanHit(AttackCollisionInstance volume) =>
        owner_opt.Exists() && !owner_opt.isDead && !(owner_opt.isStepping && volume.atkCol.invalid_hit_on_dodge);

    void ProcessHits(AttackCollisionInstance volume, AttackCollisionManager manager)
    {
        foreach (var hit in volume.GetHitList(FieldPlayerManager.inst))
        {
            var known = hitHistry.FindIndex(info => info.player == hit.player);
            var before = known < 0 ? default : hitHistry[known];
            if (before.hitCount > 0 && (before.hitCount >= multiDmgCount || volume.lastUpdateTime - before.hitLastTime < multiDmgInterval))
                continue;
            if (!IsAnnulled(hit.player) && !SceneManager.invalidGamePlay)
                Strike(volume, hit);
            // Every hit is counted, even if it did no damage.
            var info = new HitInfo(hit.player, before.hitCount + 1, volume.lastUpdateTime);
            if (known < 0)
                hitHistry.Add(info);
            else
                hitHistry[known] = info;
            if (volume.atkCol is { hit_target: AttackCollisionElement.HIT_TARGET_MASK_ENEMY, occur_type: not AttackCollisionElement.OCCUR_TYPE_LAND })
                manager.onHitEvent.Raise(hit.player);
            if (isAfterVanish)
                return;
        }
    }

    bool IsAlly(FieldPlayerController target) => owner_opt!.teamType == target.teamType;

    bool IsAnnulled(FieldPlayerController target) =>
        !IsAlly(target) && (target.invincible || target.IsOwnPC && NetManager.inst.isDamageAnnul);

    void Strike(AttackCollisionInstance volume, AttackCollisionInstance.AttackHitResult hit)
    {
        var area = volume.atkCol;
        var target = hit.player;
        if (quality != Config.GraphicConfig.QualityType.None && IsHitEffectCreate(target, hit.hitPos, isElementEffect: false))
            target.PlayingHitEffObj = EffectManager.instance.GetEffectObject(area.hitEffectElement, hit.hitPos, target.Transform.Rotation,
                area.damage_effect_exist_time, area.damage_effect_start_time, 1, null);
        if (area.damage_sound_id.Length > 0)
            SceneManager.soundManager.AddSound(static sound => sound.Vary(HitSoundSpread), area.damage_sound_id, hit.hitPos, area.damage_sound_start_time);
        if (area.isDamageSkill)
            React(area, target);
        Report(volume, hit);
    }

    void React(AttackCollisionElement area, FieldPlayerController target)
    {
        if (byHitStopValue != 0)
        {
            target.OccurHitStop(byHitStopValue * HitStopUnit);
            if (area.occur_type == AttackCollisionElement.OCCUR_TYPE_NORMAL && owner_opt is { IsOwnPC: true })
                owner_opt.OccurHitStop(OwnHitStop);
        }
        if ((target.IsMob ? area.damage_monster_coefficient : area.damage_player_coefficient) <= 0)
            return;
        target.StartHitMotion();
        target.StartDamageHitEffect();
        target.Recoil(owner_opt!.Transform.Position);
    }

    /// <summary>
    /// Whether to show the effect of a hit. Each character shows only one such effect at a time, and characters far away from the player
    /// show none.
    /// </summary>
    public bool IsHitEffectCreate(FieldPlayerController? target, Vector3 hitPos, bool isElementEffect) =>
        target.Exists() && (isElementEffect || !target.PlayingHitEffObj.Exists())
        && (target.IsOwnPC || PlayerController.inst.Exists()
            && Vector3.DistanceSquared(PlayerController.inst.Transform.Position, hitPos) <= hitEffCreateDis * hitEffCreateDis);
}
