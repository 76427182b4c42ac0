using static StringTable.TableData;

// Button that shows the number of players in the room. Clicking it opens a list of them.
public abstract partial class DungeonControllerSuperClass
{
    Button? memberCountButton;

    /// <summary>Opens the list of players nearby. The window's code sets this delegate.</summary>
    public static Action openMembers { get; set; } = () => NotOpenYet.Tell("the list of who is near");

    /// <summary>Whether the number of players in the room is shown.</summary>
    protected virtual bool isMemberDisp => false;

    protected void MemberCountUICreate()
    {
        if (!isMemberDisp || countObj is null || memberCountButton.Exists())
            return;
        memberCountButton = Register<Button>("GELM/DungeonController/MemberCount");
        memberCountButton.OnClick.Add(() => openMembers());
        UpdateMemberCountUI();
    }

    protected void MemberCountUIDelete()
    {
        Destroy(memberCountButton?.Object);
        memberCountButton = null;
    }

    void UpdateMemberCountUI()
    {
        if (memberCountButton.Exists())
            memberCountButton.Object.GetBelow<Text>()!.Value =
                StringTable.GetStringTable(ExPvTimerUI2, playersWithPlace.Length, myRoomDetailInfo.maximum_join);
    }
}
