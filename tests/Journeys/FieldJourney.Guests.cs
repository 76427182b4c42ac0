using GELM;

// Other players (guests) that a test adds to the game.
public abstract partial class FieldJourney
{
    // Guests of the current test. The list keeps them in memory, because a guest that is garbage collected loses its connection.
    readonly List<Guest> _guests = [];

    /// <summary>Other players whom the player's character sees.</summary>
    protected static List<FieldPlayerController> Others => SceneManager.opcManager.opcList;

    /// <summary>Lets another player enter, beside the player's character or at the entrance of the town.</summary>
    protected Guest Invite(string name, bool inTown = false)
    {
        _guests.Add(new(Server, name, (condition, what) => Until(condition, what), beside: inTown ? null : OnServer));
        return _guests[^1];
    }

    /// <summary>Returns the character that represents a guest in the client.</summary>
    protected FieldPlayerController Seen(Guest guest)
    {
        Until(() => Others.Exists(other => other.playerNo == guest.No && other.avatarObject.Exists()), "a guest", seconds: 10);
        return Others.Single(other => other.playerNo == guest.No);
    }

    /// <summary>Makes friends of the player's character and another player.</summary>
    protected void Befriend(Guest guest)
    {
        // Finds the character by its ID, because it may be entering another map and then is on none.
        var own = Server.Characters.Find(Chosen.PlayerNo)!;
        var other = Server.Characters.Find(guest.No)!;
        own.Friends.Add(other.No);
        other.Friends.Add(own.No);
        Server.Characters.Save(own);
        Server.Characters.Save(other);
        GameSystem.inst.friendDatas.ClearFriendList();
    }

    /// <summary>Lets the player's character form a party with another player.</summary>
    protected void FormParty(Guest guest)
    {
        CommonApi.AskPartyInviteStart((_, _) => { }, guest.No, "");
        Until(() => guest.Heard<PartyInvitePromptRespons>().Count > 0, "an invitation", seconds: 5);
        guest.Ask<PartyInviteAnswerRespons>(new PartyInviteAnswerRequest(Own.playerNo, true));
        Until(() => PartyManager.inst!.memberInfoS.Length == 2, "a party", seconds: 15);
    }

    /// <summary>Chooses an action in another player's profile, which is already open.</summary>
    protected void Act(string what)
    {
        ProfileFunctionCell? row = null;
        Until(() => (row = Scenes.FindComponents<ProfileFunctionCell>().Find(cell => cell.Object.ActiveInHierarchy && cell.desc.Value == what))
            is not null, what, seconds: 10);
        Settle();
        Click(row!.button);
    }
}
