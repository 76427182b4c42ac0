/*
 * Shows the visual effect of a hitbox and keeps it in place while the hitbox moves. MakeEffect
 * runs once, after the hitbox has been placed, and asks IsShown whether the player's settings
 * allow the effect. Each update then calls UpdateEffect after the move, and EndEffect removes the
 * effect when its display time ends or the hitbox is disposed. A null effObj means that there is
 * nothing to draw; hits are tested regardless.
 */
using static AttackCollisionElement;
using static Config.GraphicConfig;

// Visual effect of a hitbox.
public partial class AttackCollisionInstance
{
    void MakeEffect()
    {
        if (atkCol.dispEffectElement is not { } element || !IsShown)
            return;
        // Both times already include the skill's speed. The delay is what remains until the
        // display starts: 0.2 seconds if it starts at 10.5 and the time is 10.3, and 0 if it is
        // already due.
        effObj = EffectManager.instance.GetEffectObject(element, Vector3.Zero, Quaternion.Identity,
            (float)(dispEndTime - dispStartTime), (float)Math.Max(dispStartTime - Clock.Now, 0), group.currentSpeed, null);
        if (!effObj.Exists())
            return;
        // The same factor enlarges the radius in the hit tests, so the effect grows with it.
        effObj.Transform.LocalScale *= adjustColShape;
        effObj.Transform.Position = position;
        effObj.Transform.WorldAngles = angles;
        if (atkCol.dead_end_effect)
            effObj.targetController = Owner;
        if (Owner is { IsOwnPC: true } && element.camera_look_type != EffectElement.POSITION_TYPE_NONE)
            ShowOnCamera(element.GetLooksPosition());
    }

    // For certain skills of the player's own character, the camera looks at the effect while the effect is visible.
    void ShowOnCamera(Vector3 looks)
    {
        var constants = GlobalResources.instance.constData;
        var nearest = constants.effectCameraZoomMin;
        var farthest = constants.effectCameraZoomMax;
        var target = new SceneObject("LooksObject", effObj!.Object);
        target.Transform.Position = effObj.Transform.Position + looks;
        effObj.Object.Add(new CameraEffectAttach
        {
            target = target, fixedDistanceMin = nearest, fixedDistanceMax = farthest, fixedDistance = (farthest - nearest) * 0.5f,
            fixedRotateXMin = constants.effectCameraDipMin, fixedRotateXMax = constants.effectCameraDipMax,
        });
    }

    // Whether the effect is shown. Players can hide effects in battles that do not concern their own character.
    bool IsShown
    {
        get
        {
            var graphics = SceneManager.inst.graphicConfig;
            // Hitboxes without an owner use the setting for the player's own character.
            if (graphics.GetEffectQualityType(Owner ?? PlayerController.inst) == QualityType.None)
                return IsWarning && graphics.drawScope_Effect != DrawScopeType.Nobody;
            var isFiltered = graphics.showOnlyEffectiveSkills && OPCManager.inst.IsPvpField && PlayerController.inst.teamType != GameConstants.TeamType.Empty
                && group.owner_seatId != PlayerController.inst.seatId;
            return !isFiltered || ConcernsOwnPlayer;
        }
    }

    // Whether the effect warns the player of an opponent's attack. Such warnings are shown even if the player has hidden other effects,
    // because otherwise nobody could avoid the attack.
    bool IsWarning =>
        atkCol.judgement_start_time > atkCol.display_effect_start_time && group.owner_teamType != PlayerController.inst.teamType && ConcernsOwnPlayer;

    bool ConcernsOwnPlayer
    {
        get
        {
            var mask = atkCol.hit_target;
            var isForFriends = (mask & HIT_TARGET_MASK_FRIEND) != 0;
            var isForParty = (mask & HIT_TARGET_MASK_PT) != 0;
            // This flag means either friends or the party, depending on the map, and is added to
            // what the other flags allow.
            if ((mask & HIT_TARGET_MASK_ExFRIEND) != 0)
            {
                isForFriends |= SceneManager.isExFriendHitField;
                isForParty |= !SceneManager.isExFriendHitField;
            }
            var isFriend = PlayerController.inst.teamType == group.owner_teamType;
            // Party membership counts whatever the team; without a PartyManager nobody is a
            // member.
            return (isFriend ? isForFriends : (mask & HIT_TARGET_MASK_ENEMY) != 0)
                || isForParty && Owner is { } owner && PartyManager.inst?.IsPartyMember(owner.playerNo) == true;
        }
    }

    void UpdateEffect()
    {
        if (!effObj.Exists())
            return;
        // The display follows the frame's time, not lastUpdateTime, which may still lag behind in
        // a long frame.
        if (Clock.Now >= dispEndTime)
        {
            EndEffect();
            return;
        }
        if (Clock.Now >= dispStartTime)
            effObj.Show();
        effObj.Transform.Position = position;
        // Straight and resting hitboxes keep the angles set at creation; homing ones may turn with
        // each move.
        if (atkColGroup.move_type is not AttackCollisionGroupElement.MOVEMENT_TYPE_STRAIGHT and not AttackCollisionGroupElement.MOVEMENT_TYPE_STOP)
            effObj.Transform.WorldAngles = angles;
    }

    /// <summary>
    /// Runs at the end of the display and again on disposal, so effObj may already be null here.
    /// </summary>
    void EndEffect()
    {
        EffectManager.instance.RemoveEffect(effObj);
        effObj = null;
    }
}
