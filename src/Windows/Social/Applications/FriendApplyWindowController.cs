using System.Collections;

namespace GELM;

/// <summary>Asks another player to be a friend.</summary>
public sealed class FriendApplyWindowController : ApplyWindowController
{
    protected override StringTable.TableData question => StringTable.TableData.FriendApplyUI2;

    public static FriendApplyWindowController Create(Action<bool>? result, int playerNo, string name, string sendText, FrameWindowNavigation? navigation) =>
        Create<FriendApplyWindowController>(result, playerNo, name, sendText, navigation);

    protected override IEnumerator Apply(string message, Action act)
    {
        yield return FriendManager.m_inst!.FriendApply(m_PlayerNo, m_PlayerName, message, act);
    }
}
