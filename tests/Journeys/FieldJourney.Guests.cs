using GELM;

// Other players.
public abstract partial class FieldJourney
{
    // A guest whom nobody holds any more is collected, and its connection ends.
    readonly List<Guest> _guests = [];

    /// <summary>The other players whom the own one sees.</summary>
    protected static List<FieldPlayerController> Others => SceneManager.opcManager.opcList;

    /// <summary>Lets another player come and stand beside the own one, or where everybody arrives in town.</summary>
    protected Guest Invite(string name, bool inTown = false)
    {
        _guests.Add(new(Server, name, (condition, what) => Until(condition, what), beside: inTown ? null : OnServer));
        return _guests[^1];
    }

    /// <summary>Another player as the own one sees him.</summary>
    protected FieldPlayerController Seen(Guest guest)
    {
        Until(() => Others.Exists(other => other.playerNo == guest.No && other.avatarObject.Exists()), "a guest", seconds: 10);
        return Others.Single(other => other.playerNo == guest.No);
    }

    /// <summary>Makes friends of the own player and another.</summary>
    protected void Befriend(Guest guest)
    {
        // He may be between two fields.
        var own = Server.Characters.Find(Chosen.PlayerNo)!;
        var other = Server.Characters.Find(guest.No)!;
        own.Friends.Add(other.No);
        other.Friends.Add(own.No);
        Server.Characters.Save(own);
        Server.Characters.Save(other);
        GameSystem.inst.friendDatas.ClearFriendList();
    }

    /// <summary>Does something with the player whose profile is open at its actions.</summary>
    protected void Act(string what)
    {
        ProfileFunctionCell? row = null;
        Until(() => (row = Scenes.FindComponents<ProfileFunctionCell>().Find(cell => cell.Object.ActiveInHierarchy && cell.desc.Value == what))
            is not null, what, seconds: 10);
        Settle();
        Click(row!.button);
    }
}
