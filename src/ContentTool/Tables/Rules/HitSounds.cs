namespace ContentTool.Tables;

/// <summary>Sounds of hits. Hits that look the same also sound the same.</summary>
static class HitSounds
{
    static readonly Dictionary<string, string> Sounds = new()
    {
        ["HIT_BLADE"] = "Sound/213_HIT_BLADE",
        ["HIT_ARROW"] = "Sound/213_HIT_BLADE",
        ["HIT_BLUNT"] = "Sound/212_HIT_BLUNT",
        ["HIT_CLAW"] = "Sound/212_HIT_BLUNT",
        ["FIRE_HIT"] = "Sound/221_MAGIC_FIRE",
        ["WATER_HIT"] = "Sound/222_MAGIC_WATER",
        ["WIND_HIT"] = "Sound/223_MAGIC_WIND",
        ["GROUND_HIT"] = "Sound/224_MAGIC_GROUND",
        ["LIGHT_HIT"] = "Sound/219_HIT_SPARK",
        ["DARK_HIT"] = "Sound/226_MAGIC_DARK",
        ["COND_SLEEP"] = "Sound/226_MAGIC_DARK",
        ["SKILL_KNOT"] = "Sound/219_HIT_SPARK",
    };

    public static string Of(RowCells area) => Sounds.GetValueOrDefault(area["damage_effect_id"], "");
}
