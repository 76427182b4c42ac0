public partial class FieldPlayerController
{
    /// <summary>Speeds of a character without buffs.</summary>
    public sealed class PlayerConstantData
    {
        public float walkSpeed = GameConstants.playerWalkSpeedBase;
        public float runSpeed = GameConstants.playerRunSpeedBase;
    }

    /// <summary>A ride, from the player's request to its end.</summary>
    public sealed class MountParam(MountElement element)
    {
        public readonly MountElement element = element;
        public SceneObject? gameObject, playerObject, rightWeaponObj, leftWeaponObj;
        public Transform? jointTransform;
        public Animator? animation;
        public EffectController? dustEffect, windEffect;

        /// <summary>Path of the sound of the mount's feet or wings.</summary>
        public readonly string sound = $"Sound/ride/{Path.GetFileName(element.modelPath)}";

        public int mountId => element.id;
    }

    /// <summary>An action of a skill that the server has reported and that the character has not carried out yet.</summary>
    public record struct ReserveSkillInfo(
        Vector3 position, Vector3 target, int skillID, ActionInputType actionType, bool tgtPosSelected, Vector3 CameraDirection = default);

    /// <summary>An appearance whose model is waiting to be built.</summary>
    public sealed record AvatarInfo(
        AvatarDisplay avatarDisplay, byte rightEquipWeaponCategory, byte leftEquipWeaponCategory, GraphicConfig.QualityType gQuality);
}
