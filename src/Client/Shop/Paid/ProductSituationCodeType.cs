/// <summary>Situations in the game, such as a full bag, in which products are offered to the player.</summary>
public enum ProductSituationCodeType
{
    NOT_SITUATION, character_death, confirm_treasure, character_select, warehouse_normal, warehouse_premium, model_room, second_job_change,
    hair_salon, quest_open, dp_repair, inventory_expand, furniture_create, farm,
}
