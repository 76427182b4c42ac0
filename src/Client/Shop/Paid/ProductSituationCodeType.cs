/// <summary>Where the player was when something was offered for money.</summary>
public enum ProductSituationCodeType
{
    NOT_SITUATION = 0,
    character_select = 3,
    second_job_change = 7,
    hair_salon = 8,
    quest_open = 9,
    dp_repair = 10,
    inventory_expand = 11,
}
