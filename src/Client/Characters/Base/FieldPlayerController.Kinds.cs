public partial class FieldPlayerController
{
    /// <summary>What somebody looks like who wears neither what he chose nor the model of his kind.</summary>
    public enum FixedAvatarType { None, Pvp_Player, Pvp_Monster, Transform_Player, Transform_Monster, Mount_Monster }

    /// <summary>What the server has told of a character and what it does next.</summary>
    public enum ActionInputType { NoInput, JumpFrom, Rolling, CastSpell, AdjustMove, InvokeSkill, EmotionStart, EmotionEnd }

    /// <summary>The occasions for which every character has a motion.</summary>
    public enum ActionAnimationType { None, Standby, Walk, Run, JumpBegin, Jumping, JumpEnd, Step, Dead, DeadDown, Damage, Blowed, Revival }

    public GameConstants.PlayerType playerType;

    public virtual bool IsPC => IsOwnPC || IsOPC;
    public virtual bool IsOwnPC => playerType == GameConstants.PlayerType.Pc;
    public virtual bool IsOPC => playerType == GameConstants.PlayerType.Opc;
    public virtual bool IsMob => playerType == GameConstants.PlayerType.Mob;
    public virtual bool IsNPC => playerType == GameConstants.PlayerType.Npc;

    /// <summary>Whether it only stands in a window.</summary>
    public virtual bool IsAvatarPrview => false;
    public virtual bool IsSkillPrview => false;

    public FixedAvatarType fixedAvatarType { get; protected set; }
    public bool isFixedAvatar => fixedAvatarType != FixedAvatarType.None;
    public bool isFixedAvatarPlayer => fixedAvatarType is FixedAvatarType.Pvp_Player or FixedAvatarType.Transform_Player;
    public bool isFixedAvatarMonster => fixedAvatarType is FixedAvatarType.Pvp_Monster or FixedAvatarType.Transform_Monster or FixedAvatarType.Mount_Monster;

    /// <summary>Has the motions of a monster, and no weapons to put away.</summary>
    protected bool IsMonsterShaped => IsMob || isFixedAvatarMonster;
}
