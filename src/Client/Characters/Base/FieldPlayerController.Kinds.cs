public partial class FieldPlayerController
{
    /// <summary>Predefined appearances. They replace the player's own appearance, or the normal model of a monster.</summary>
    public enum FixedAvatarType { None, Pvp_Player, Pvp_Monster, Transform_Player, Transform_Monster, Mount_Monster }

    /// <summary>Actions of a character that the server has reported and that are still waiting to be carried out.</summary>
    public enum ActionInputType { NoInput, JumpFrom, Rolling, CastSpell, AdjustMove, InvokeSkill, EmotionStart, EmotionEnd }

    /// <summary>Situations for which every character has an animation.</summary>
    public enum ActionAnimationType { None, Standby, Walk, Run, JumpBegin, Jumping, JumpEnd, Step, Dead, DeadDown, Damage, Blowed, Revival }

    public GameConstants.PlayerType playerType;

    public virtual bool IsPC => IsOwnPC || IsOPC;
    public virtual bool IsOwnPC => playerType == GameConstants.PlayerType.Pc;
    public virtual bool IsOPC => playerType == GameConstants.PlayerType.Opc;
    public virtual bool IsMob => playerType == GameConstants.PlayerType.Mob;
    public virtual bool IsNPC => playerType == GameConstants.PlayerType.Npc;

    /// <summary>Whether this character is a preview in a window.</summary>
    public virtual bool IsAvatarPrview => false;
    public virtual bool IsSkillPrview => false;

    public FixedAvatarType fixedAvatarType { get; protected set; }
    public bool isFixedAvatar => fixedAvatarType != FixedAvatarType.None;
    public bool isFixedAvatarPlayer => fixedAvatarType is FixedAvatarType.Pvp_Player or FixedAvatarType.Transform_Player;
    public bool isFixedAvatarMonster => fixedAvatarType is FixedAvatarType.Pvp_Monster or FixedAvatarType.Transform_Monster or FixedAvatarType.Mount_Monster;

    /// <summary>Whether the character uses a monster's animations, and so has no weapons to sheathe.</summary>
    protected bool IsMonsterShaped => IsMob || isFixedAvatarMonster;
}
