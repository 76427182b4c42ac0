namespace LocalServer;

// What the town writes.
public sealed partial class Letters
{
    const string Town = "Post of Low Loom";
    const int Parcel = 101010201;
    const int MostInLetter = 999;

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

    /// <summary>Keeps for somebody what he found and could put nowhere. What lies on piles joins what lies there already, so that a long hunt fills one letter.</summary>
    public void SendOn(Character finder, ItemElement kind)
    {
        const string title = "Lost and found";
        if (kind.maxStack > 1 && store.To(finder, MailGroup.GmPerson, count: MostInBox).Find(letter => letter.Title == title && letter.ItemNo == kind.itemNo && letter.ItemCount is > 0 and < MostInLetter) is { } letter
            && Server.Items.In(letter.No, Nobody) is [var pile])
        {
            Server.Database.Together(() =>
            {
                (pile.Count, letter.ItemCount) = (pile.Count + 1, letter.ItemCount + 1);
                Server.Items.Save(pile);
                store.Save(letter);
            });
            return;
        }
        Send(finder, title, "You found this when you could carry no more. We brought it here for you.\n\nThe people of Low Loom", [new() { No = kind.itemNo, GotAt = Server.Now }]);
    }

    Letter OfTown(Character reader, MailGroup group, string title, string text) => new()
    {
        Group = group, Writer = Town, To = reader.No, Reader = reader.Name, Title = title, Text = text, WrittenAt = Server.Now,
    };
}
