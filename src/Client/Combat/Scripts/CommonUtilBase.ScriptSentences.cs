using System.Globalization;
using static StringTable.TableData;

public partial class CommonUtilBase
{
    // Sentences for script commands whose numeric parameters are IDs, such as those of races, jobs or monsters.
    public partial record struct ScriptParseInfo
    {
        const int Players = 5;

        public static string UpRaceDamageFixTextGen(bool isRate, bool isRegist, string[] cmdParams) =>
            Number(cmdParams, 1) is not { } race || cmdParams.Length < 3 ? "" : Compared(race == Players ? "対人" : GetRaceName(race), isRate, isRegist, cmdParams);

        public static string UpProperElementTextGen(bool isRate, bool isRegist, string[] cmdParams) =>
            Number(cmdParams, 1) is { } element && Number(cmdParams, 2) is { } level && cmdParams.Length > 3
                ? $"{GetElementTypeName((ElementType)element)}★{level}{(isRegist ? "属性ダメージ耐性" : "属性ダメージ増加")}:{Value(isRate, cmdParams[3])}"
                : "";

        public static string UpJobDamageFixTextGen(bool isRate, bool isRegist, string[] cmdParams) => Compared(JobName(cmdParams), isRate, isRegist, cmdParams);
        public static string UpJobLimitOverDamageTextGen(bool isRate, bool isRegist, string[] cmdParams) => UpJobDamageFixTextGen(isRate, isRegist, cmdParams);

        public static string UpJobRingDamageFixTextGen(bool isRate, bool isRegist, string[] cmdParams) =>
            JobName(cmdParams) is { Length: > 0 } job ? Compared(job + StringTable.GetStringTable(CorrectionEffectUI190), isRate, isRegist, cmdParams) : "";

        public static string UpMonsterIdDamageFix(bool isRate, bool isRegist, string[] cmdParams) =>
            Number(cmdParams, 1) is { } monster
                ? Compared($"{GlobalResources.instance.monsterData.Find(monster)?.monster_jname ?? "未定義"}({monster})", isRate, isRegist, cmdParams)
                : "";

        public static string UpRangeDamageFixTextGen(bool isRate, bool isRegist, string[] cmdParams) =>
            Compared(Number(cmdParams, 1) switch { 1 => "近距離", 2 => "中距離", 3 => "遠距離", _ => "" }, isRate, isRegist, cmdParams);

        public static string LearningSkillTextGen(string[] cmdParams) =>
            Number(cmdParams, 1) is { } skill && GlobalResources.instance.skillItemData.Find(skill) is { } item ? $"スキル習得:[{skill}]{item.fullName}" : "";

        bool TryGenerateSentence(string[] words, out string sentence)
        {
            var isRate = cmdCodeStr.EndsWith("Rate", StringComparison.Ordinal);
            var isRegist = cmdCodeStr.Contains("Regist", StringComparison.Ordinal) || cmdCodeStr.Contains("Resist", StringComparison.Ordinal);
            var found = cmdCodeStr switch
            {
                "upRaceDamageFix" or "upRaceRegistFix" or "upRaceDamageRate" or "upRaceRegistRate" => UpRaceDamageFixTextGen(isRate, isRegist, words),
                "upProperElementUpRate" or "upProperElementResistRate" => UpProperElementTextGen(isRate, isRegist, words),
                "upJobDamageFix" or "upJobResistFix" or "upJobDamageRate" or "upJobResistRate" => UpJobDamageFixTextGen(isRate, isRegist, words),
                "upJobLimitOverDamageRate" or "upJobLimitOverDamageResistRate" => UpJobLimitOverDamageTextGen(isRate, isRegist, words),
                "upFeatureRingSkillDamageRate" or "upFeatureRingSkillResistRate" => UpJobRingDamageFixTextGen(isRate, isRegist, words),
                "upMonsterIdDamageFix" or "upMonsterIdRegistFix" => UpMonsterIdDamageFix(isRate, isRegist, words),
                "upDistanceTypeDamageFix" or "upDistanceTypeResistFix" or "upDistanceTypeDamageRate" or "upDistanceTypeResistRate" =>
                    UpRangeDamageFixTextGen(isRate, isRegist, words),
                "learning_skill" => LearningSkillTextGen(words),
                "upResistPhys" => Resistance(CorrectionEffectUI80, words),
                "upResistMag" => Resistance(CorrectionEffectUI81, words),
                _ => null,
            };
            sentence = found ?? "";
            return found is not null;
        }

        static int? Number(string[] words, int at) =>
            at < words.Length && int.TryParse(words[at], CultureInfo.InvariantCulture, out var number) ? number : null;

        static string Value(bool isRate, string text) => ParseToText(isRate ? ParseMode.FloatRate : ParseMode.Long, text);

        static string JobName(string[] words) =>
            Number(words, 1) is { } job ? GlobalResources.instance.jobData.FindAll(row => row.id == job) is [var known, ..] ? known.name : "未定義職" : "";

        static string Compared(string name, bool isRate, bool isRegist, string[] words) => name.Length == 0 || words.Length < 3 ? ""
            : $"{name}{(isRegist ? damageRegiTypeLabel : damageUpTypeLabel)}:{Value(isRate, words[2])}";

        static string Resistance(StringTable.TableData kind, string[] words) => Number(words, 1) is { } percent
            ? string.Create(CultureInfo.InvariantCulture,
                $"{StringTable.GetStringTable(kind)}{damageRegiTypeLabel}:{(percent == 0 ? "+" : percent.ToString("+#;-#", CultureInfo.InvariantCulture))}%")
            : "";
    }
}
