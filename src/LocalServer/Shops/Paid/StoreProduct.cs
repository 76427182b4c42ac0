using System.Globalization;

namespace LocalServer;

/// <summary>What the store sells for play money: coins, or some days of a course.</summary>
/// <param name="Key">Its name in the store. The courses are those that clients know.</param>
/// <param name="Name">What players read.</param>
/// <param name="Price">In play money.</param>
/// <param name="Coins">How many it brings; 0 for a course.</param>
public sealed record StoreProduct(string Key, Words Name, int Price, int Coins = 0)
{
    const string Package = "morvik_";

    public static readonly StoreProduct[] All =
    [
        Pack(100), Pack(500), Pack(1000), Pack(3000),
        new(GameConstants.productIdKey_normal300, new("Pocket plan", "ポケットコース"), 300),
        new(GameConstants.productIdKey_normal500, new("Strap plan", "ベルトコース"), 500),
        new(GameConstants.productIdKey_normal700, new("Shelf plan", "たなコース"), 700),
    ];

    public string Id => Package + Key;

    public bool IsCourse => Coins == 0;

    public static StoreProduct? Find(string id) => Array.Find(All, product => product.Id == id);

    /// <summary>As the game writes numbers, whatever the machine speaks.</summary>
    public static string Amount(int number) => number.ToString("N0", CultureInfo.InvariantCulture);

    static StoreProduct Pack(int coins) => new($"stone{coins}", new($"{Amount(coins)} coins", $"コイン{Amount(coins)}枚"), coins, coins);
}
