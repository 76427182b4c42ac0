namespace LocalServer;

// What the town writes.
public sealed partial class Letters
{
    const int Parcel = 101010201;
    const int MostInLetter = 999;

    static readonly Words
        Town = new("Post of Low Loom", "低織りの郵便局"),
        Found = new("Lost and found", "落とし物のお届け"),
        FoundText = new("You found this when you could carry no more. We brought it here for you.\n\nThe people of Low Loom",
            "荷物がいっぱいのときに見つけた品です。こちらでお預かりしておきました。\n\n低織り一同");

    // It lies there before the client first asks for letters.
    void Welcome(Character character)
    {
        if (character.IsWelcomed)
            return;
        character.IsWelcomed = true;
        Server.Database.Together(() =>
        {
            Server.Characters.Save(character);
            Put(OfTown(character, MailGroup.GmNotice, new("The post is open", "郵便局が開きました"), new(
                "Letters reach everybody, also those who are far away.\nYou can put a thing from your bag into each. Your friend takes it out when there is room.",
                "手紙は、遠くにいる人にも届きます。\nバッグの品をひとつ添えることもできます。受け取る人は、空きができたときに取り出せます。")), null);
            var gift = new Item { No = Parcel, GotAt = Server.Now };
            Put(OfTown(character, MailGroup.GmPerson, new("Welcome", "ようこそ"), new(
                $"Dear {character.Name},\n\nThe road is kinder with something warm in the bag. Take this along, "
                    + "and write to us from the hills.\n\nThe people of Low Loom",
                $"{character.Name}さま\n\nバッグに温かいものがひとつあると、旅はずっと楽になります。どうぞお持ちください。丘からのお便りを待っています。\n\n低織り一同")), gift);
            Server.Items.Add(gift);
        });
    }

    /// <summary>Keeps for somebody what he found and could put nowhere. What lies on piles joins what lies there already, so that a long hunt fills one letter.</summary>
    public void SendOn(Character finder, ItemElement kind)
    {
        var title = Found.In(LanguageOf(finder));
        if (kind.maxStack > 1
            && _store.To(finder, MailGroup.GmPerson, count: MostInBox).Find(letter =>
                letter.Title == title && letter.ItemNo == kind.itemNo && letter.ItemCount is > 0 and < MostInLetter) is { } letter
            && Server.Items.In(letter.No, Nobody) is [var pile])
        {
            Server.Database.Together(() =>
            {
                pile.Count++;
                letter.ItemCount++;
                Server.Items.Save(pile);
                _store.Save(letter);
            });
            return;
        }
        Send(finder, Found, FoundText, [new() { No = kind.itemNo, GotAt = Server.Now }]);
    }

    Letter OfTown(Character reader, MailGroup group, Words title, Words text)
    {
        var language = LanguageOf(reader);
        return new()
        {
            Group = group, Writer = Town.In(language), To = reader.No, Reader = reader.Name, Title = title.In(language), Text = text.In(language), WrittenAt = Server.Now,
        };
    }

    string LanguageOf(Character reader) => Server.Accounts.Find(reader.Account)?.Language ?? "";
}
