using System.Text.Json;

/// <summary>An item that the player has won in a prize draw.</summary>
public sealed class GachaProductObtain
{
    public string product_obtain_code = "";
    public int product_id;
    public string? product_name;
    public int game_id;
    public int icon_id;
    public int rare;

    // Additional attributes of the item. They are filled in later by the code that presents the prize.
    public InventoryListResponsePacket.AdditionalStatus_New[]? addStatusInfos;
    public bool isReceivedAddStatus;
    public int dispRare;

    public void SetData(JsonElement json)
    {
        product_obtain_code = json.Raw("product_obtain_code");
        product_id = json.Int("product_id");
        game_id = json.GameId();
        product_name = json.ProductName(game_id);
        icon_id = json.Int("icon_id");
        rare = json.Int("rare");
    }

    public void SetData(GameGachaDoResponse.GainItemInfo gain) => SetItem(gain.item_no, gain.rare);

    public void SetData(GameGachaDoResponse.GainPetInfo gain) => SetItem(gain.pet_symbol_item_no, gain.rare);

    void SetItem(int no, int rarity)
    {
        game_id = no;
        product_id = no;
        rare = rarity;
        product_name = GlobalResources.instance.itemData.Find(no)?.jpName;
    }
}
