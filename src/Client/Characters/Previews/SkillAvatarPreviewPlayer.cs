/// <summary>Shows what skills look like.</summary>
public sealed class SkillAvatarPreviewPlayer : AvatarPreviewPlayer
{
    /// <summary>Whether a skill is being shown.</summary>
    public bool isAttacking => false;
}
