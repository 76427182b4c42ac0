namespace LocalServer;

/// <summary>A draw of the paid shop. What it may bring stands in the table ShopDrawPrizes.</summary>
/// <param name="Id">Its number.</param>
/// <param name="Category">The page on which it stands.</param>
/// <param name="Name">What players read.</param>
/// <param name="Text">What to expect.</param>
/// <param name="Sets">The ways to draw.</param>
public sealed record ShopDraw(int Id, GachaCategory Category, Words Name, Words Text, params ShopDraw.Set[] Sets)
{
    /// <summary>Several draws at once, for a price in coins or tickets. Where each time costs more than the last, there is a price for each.</summary>
    public sealed record Set(int Id, int Draws, bool IsForTickets, params int[] Prices)
    {
        public int PriceAfter(int times) => Prices[Math.Min(times, Prices.Length - 1)];
    }

    public static readonly ShopDraw[] All =
    [
        new(3701, GachaCategory.Free, new("Letter from the wind", "風の便り"),
            new("One a day, and it costs nothing. The wind brings what somebody has let go of: mostly something small for your home.",
                "1日1回、無料。誰かが手放した品を、風が運んできます。たいていは、わが家に似合う小さな品です。"), new Set(1, 1, IsForTickets: false, 0)),
        new(3702, GachaCategory.Avatar, new("The dressing-up trunk", "仮装のトランク"),
            new("Costumes and extras, and nothing that makes you stronger. Ten at once cost as much as nine.",
                "衣装と小物だけが入っています。強さは変わりません。10回まとめると、9回分の値段です。"),
            new Set(1, 10, IsForTickets: false, 270), new Set(2, 1, IsForTickets: false, 30)) { IsPickup = true },
        new(3703, GachaCategory.Avatar, new("The trunk, by ticket", "トランク・チケット版"),
            new("The same trunk, and a ticket opens it once. The calendar gives one each week.",
                "中身は同じ。チケット1枚で1回開けられます。チケットは、週に1枚カレンダーでもらえます。"), new Set(1, 1, IsForTickets: true, 1)),
        new(3704, GachaCategory.Furniture, new("The removal cart", "引っ越しの荷車"),
            new("Thirty pieces of furniture. What you take down is gone, so each one comes only once, and the last one is certain.",
                "家具が30点。降ろした品はなくなるので、同じ品は二度と出ません。最後の1点まで必ず手に入ります。"),
            new Set(1, 5, IsForTickets: false, 135), new Set(2, 1, IsForTickets: false, 30)) { IsBox = true },
        new(3705, GachaCategory.BeginnerAvatar, new("The first dress", "はじめての晴れ着"),
            new("Only in your first week here. It begins at 5 coins, and each time costs 5 more, up to five times.",
                "最初の1週間だけ。1回目は5コイン、そのあとは5コインずつ上がり、5回まで引けます。"),
            new Set(1, 1, IsForTickets: false, 5, 10, 15, 20, 25)) { Most = 5 },
    ];

    /// <summary>How often an account can draw in all; 0 means always.</summary>
    public int Most { get; init; }

    /// <summary>It holds a certain number of each prize, for each account.</summary>
    public bool IsBox { get; init; }

    /// <summary>It also stands on the first page.</summary>
    public bool IsPickup { get; init; }

    public bool IsFree => Category == GachaCategory.Free;

    /// <summary>It is there for some days from the moment on at which a player is old enough for the shop.</summary>
    public bool IsForBeginners => Category == GachaCategory.BeginnerAvatar;

    /// <summary>Draws whose trunk is the same one.</summary>
    public int Prizes => Id == 3703 ? 3702 : Id;

    public bool HasRisingPrice => Array.Exists(Sets, set => set.Prices.Length > 1);
}
