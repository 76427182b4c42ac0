using System.Runtime.CompilerServices;

/// <summary>What other players have asked of the player, until it answers. Nobody can ask anything yet.</summary>
public sealed class FriendManager : Component
{
    public static FriendManager? m_inst { get; private set; }

    public static int FRIEND_MEMBER_MAX => GlobalResources.instance.constData.GetValue("FriendMaxMember", 100);

    protected override void OnCreate() => m_inst = this;

    [ModuleInitializer]
    internal static void Register() => NetManager.CharacterLeft.Add(() => m_inst?.ApplyListReset());

    /// <summary>Forgets all that was asked.</summary>
    public void ApplyListReset()
    {
    }

    /// <summary>Declines to become the master of the guild. False when nobody has asked.</summary>
    public bool GuildChangeMasterForceNoAnswer() => false;
}
