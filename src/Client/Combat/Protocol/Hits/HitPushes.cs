using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Handles the server's messages about hits: damage, healing and death.</summary>
static class HitPushes
{
    const float CriticalTime = 1, VanishTime = 2;
    const int CriticalShake = 3;

    /// <summary>
    /// Seconds for which the target and the attacker freeze after a critical hit. They are longer than usual, so that the player notices
    /// critical hits.
    /// </summary>
    const float CriticalStop = 0.14f, OwnCriticalStop = 0.08f;

    [ModuleInitializer]
    internal static void Register() => NetManager.AddSystemPacket<HitSkillResponsePacket>(PACKET_TYPE_HITSKILL, Hit);

    static void Hit(HitSkillResponsePacket hit)
    {
        if (FieldPlayerManager.inst.GetFieldPlayerBySeatId(hit.inHitSeatNumber) is not { } target)
            return;
        var attacker = hit.res_owner_seat_no > 0 ? FieldPlayerManager.inst.GetFieldPlayerBySeatId(hit.res_owner_seat_no) : null;
        target.stHpRate = hit.inHitHpPercent;
        target.SetHpBarShowStartTime();
        if (target is PlayerController own)
        {
            if (attacker?.IsFoeOf(own) == true)
                own.foes.NoteAttack(attacker);
            // Keep at least 1 HP while the server's percentage is above 0. The client's own calculation may reach 0 although the character
            // is still alive.
            own.playerStatus.hp = Math.Max(own.playerStatus.hp - hit.inDamage, hit.inHitHpPercent > 0 ? 1 : 0);
            if (hit.inDamage > 0 && SceneManager.inst.graphicConfig.dispDamageEffect)
                // Damage from poison and similar conditions has no attacker, so no direction is shown.
                GELM.HurtEdge.Instance.Show((float)hit.inDamage / Math.Max(own.playerStatus.maxHp, 1), hit.inHitAreaNo > 0 ? attacker : null);
        }
        target.LifeBarUpdate(nameUpdate: false, iconUpdate: false);
        if (IsShown(hit, target, attacker))
        {
            GELM.DamageView.Instance.AddDamageDisp(hit, target, attacker);
            if (hit is { criticaled: true, inDamage: > 0 })
                ShowCritical(target, attacker);
        }
        if (hit.inHitHpPercent > 0 || target.isDead)
            return;
        if (IsClearedAway(hit, target))
            target.KillException();
        else
            Die(target);
    }

    // Whether the server is only removing a remaining monster at the end of a skill battle. It sends a hit without an attacker for this,
    // which is not shown.
    static bool IsClearedAway(HitSkillResponsePacket hit, FieldPlayerController target) =>
        target.IsMob && hit.res_owner_seat_no == 0 && GameSystem.inst.dungeonController is { hidesHitsOfMonsters: true };

    static bool IsShown(HitSkillResponsePacket hit, FieldPlayerController target, FieldPlayerController? attacker)
    {
        if (IsClearedAway(hit, target))
            return false;
        return (target.IsOwnPC || hit.viewDamage && target.isRendering)
            && SceneManager.inst.graphicConfig.GetDamageValueDraw(target, attacker?.playerNo ?? 0);
    }

    static void ShowCritical(FieldPlayerController target, FieldPlayerController? attacker)
    {
        SceneManager.effectManager.MakeEffect("HIT_CRITICAL", null, target.GetCenter(), Quaternion.Identity, CriticalTime, 0, 1);
        if (attacker is not { IsOwnPC: true })
            return;
        target.OccurHitStop(CriticalStop);
        // The attacker freezes longer only if its weapon itself has hit. Projectiles do not freeze the attacker at all.
        if (attacker.isHitStoping)
            attacker.OccurHitStop(OwnCriticalStop);
        PlayerController.inst.playerCamera.CallShake(GlobalResources.instance.cameraShakeData.Find(CriticalShake), allowOverwrite: true, usePlaybackRate: false);
    }

    static void Die(FieldPlayerController target)
    {
        target.Kill();
        if (target.IsMob)
            SceneManager.effectManager.MakeEffect("DEATH", null, target.Transform.Position, Quaternion.Identity, VanishTime, 0, 1);
        if (!target.IsOwnPC)
            return;
        NetManager.inst.StartReturnHomePointDialog();
        Services.UnloadResources(isForce: true);
    }
}
