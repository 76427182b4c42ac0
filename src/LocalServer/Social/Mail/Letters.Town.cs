namespace LocalServer;

// What the town writes.
public sealed partial class Letters
{
    const string Town = "Post of Low Loom";
    const int Parcel = 101010201;

    // It lies there before the client first asks for letters.
    void Welcome(Character character)
    {
        if (character.IsWelcomed)
            return;
        character.IsWelcomed = true;
        Server.Database.Together(() =>
        {
            Server.Characters.Save(character);
            Put(OfTown(character, MailGroup.GmNotice, "The post is open",
                "Letters reach everybody, also those who are far away.\nYou can put a thing from your bag into each. Whoever gets it takes it out when there is room."), null);
            var gift = new Item { No = Parcel, GotAt = Server.Now };
            Put(OfTown(character, MailGroup.GmPerson, "Welcome", $"Dear {character.Name},\n\nthe road is kinder with something warm in the bag. Take this along, and write to us from the hills.\n\nThe people of Low Loom"), gift);
            Server.Items.Add(gift);
        });
    }

    Letter OfTown(Character reader, MailGroup group, string title, string text) => new()
    {
        Group = group, Writer = Town, To = reader.No, Reader = reader.Name, Title = title, Text = text, WrittenAt = Server.Now,
    };
}
