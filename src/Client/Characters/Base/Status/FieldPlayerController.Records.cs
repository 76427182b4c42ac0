public partial class FieldPlayerController
{
    /// <summary>How fast somebody is before anything changes it.</summary>
    public sealed class PlayerConstantData
    {
        public float walkSpeed = GameConstants.playerWalkSpeedBase;
        public float runSpeed = GameConstants.playerRunSpeedBase;
    }

    /// <summary>A ride, from the wish for it to its end.</summary>
    public sealed class MountParam(MountElement element)
    {
        public readonly MountElement element = element;
        public SceneObject? gameObject, playerObject, rightWeaponObj, leftWeaponObj;
        public Transform? jointTransform;
        public Animator? animation;
        public EffectController? dustEffect, windEffect;

        /// <summary>What is heard of its feet or wings.</summary>
        public readonly string sound = $"Sound/ride/{Path.GetFileName(element.modelPath)}";

        public int mountId => element.id;
    }

    /// <summary>A step of a skill that the server has told of.</summary>
    public record struct ReserveSkillInfo(
        Vector3 position, Vector3 target, int skillID, ActionInputType actionType, bool tgtPosSelected, Vector3 CameraDirection = default);

    /// <summary>A look that is to be built.</summary>
    public sealed record AvatarInfo(
        AvatarDisplay avatarDisplay, byte rightEquipWeaponCategory, byte leftEquipWeaponCategory, GraphicConfig.QualityType gQuality);
}
