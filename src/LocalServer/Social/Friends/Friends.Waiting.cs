namespace LocalServer;

// What waits for somebody until he comes.
public partial class Friends
{
    const int MostNotes = 100;

    void Greet(Player player)
    {
        var character = player.Character;
        if (player.IsBeginning)
            character.FriendQuestions.ForEach(question => question.IsTold = false);
        Prompt(character);
        if (character.FriendNotes.Count == 0)
            return;
        foreach (var note in character.FriendNotes)
            Deliver(note, character);
        character.FriendNotes.Clear();
        Server.Characters.Save(character);
    }

    /// <summary>Tells what the client does not know yet; between two fields it takes nothing.</summary>
    void Prompt(Character character)
    {
        if (Server.World.Find(character.No) is not { IsReady: true } player)
            return;
        foreach (var question in character.FriendQuestions.Where(question => !question.IsTold))
        {
            if (Server.Characters.Find(question.From) is not { } asker)
                continue;
            question.IsTold = true;
            player.Session.Send(new FriendPromptRespons { charactor_no = asker.No, charactor_name = asker.Name, message = question.Message });
        }
    }

    /// <summary>Lets somebody read a line now, or when he comes.</summary>
    public void Write(Character from, Character to, string message)
    {
        var note = new FriendNote { From = from.No, Message = message };
        if (Deliver(note, to))
            return;
        if (to.FriendNotes.Count >= MostNotes)
            to.FriendNotes.RemoveAt(0);
        to.FriendNotes.Add(note);
        Server.Characters.Save(to);
    }

    bool Deliver(FriendNote note, Character to) =>
        Server.Characters.Find(note.From) is not { } from || Server.Presence.Notify(to.No, "notify_friend_message", from.No, from.Name, note.Message);
}
