public partial class CommonUtilBase
{
    // One script command per line: its name, the types of its parameters, and its label. "!" marks a condition, "@" the key of a text in
    // the user interface; suffixes such as "+up" add a word to the label.
    const string ScriptCommands = """
        Passive_Only
        Active_Only
        WvW_Only
        Quenra_Only
        echo
        scriptproposal Float
        scriptproposal_dependDex Float,Long,Long
        cond_phys_damaged
        cond_mag_damaged
        cancel_if ! ctrl
        cancel_not ! ctrl
        do_if ! ctrl
        if_right_weapon !String ctrl
        if_left_weapon !String ctrl
        if_two_weapon !String ctrl
        if_right_weapon_element !Int ctrl
        if_left_weapon_element !Int ctrl
        if_caps_element !Int ctrl
        if_tops_element !Int ctrl
        if_bottoms_element !Int ctrl
        if_party ! パーティー結成時
        t_def
        t_atk
        t_schedule ! 1秒毎に
        t_schedule_2.5 ! 2.5秒毎に
        t_schedule_5 ! 5秒毎に
        t_schedule_10 ! 10秒毎に
        t_schedule_60 ! 60秒毎に
        t_superarmor
        t_damage_calc
        t_damage_calc_p
        t_critical_calc
        on_damage Float,Float,String
        blow Float
        blowHitPos Float
        speedset Float
        revive Float
        forceeffect String
        invincibel Float
        hide Float,Float,Float
        creation Long
        explode Long
        explode_land Long
        projectile Long
        projectile2 Long
        projectile3 Long
        explode_land_once Long
        mapchange Long
        append_damage Long
        self_damage Long
        heal_hp Long HP回復(固定)
        heal_hp_rate Float HP回復(割合)
        fix_damage Long HPダメージ付与(固定)
        fix_damage_rate Float HPダメージ付与(割合)
        heal_sp Long SP回復(固定)
        heal_sp_rate Float SP回復(割合)
        sp_fix_damage Long SPダメージ付与(固定)
        sp_damage Float SPダメージ付与(割合)
        heal_sleep
        heal_stun
        heal_sick
        heal_poison
        heal_silence
        heal_condition
        gohome
        heal_hp Long
        upAtkrate_player IntRate @CrystalCaseMenuUI24
        upAtkrate_mob IntRate @CrystalCaseMenuUI25
        up_p_m_damageRate Float,Float
        sp_costAdd Int
        sp_costAdd_rate Float
        learning_skill Long
        superarmor Float
        critical_cancel Float
        skill_damege_up Long,Long
        up_attack_element_rate Float
        up_defence_element_rate Float
        gainBaseExp Long
        gainJobExp Long
        guts Float,Float,Float
        hide2 Float,Float,Float,Float
        swarpR
        playerWarp
        invincibel Float,Float
        Invincible Float,Float
        Regene Float
        additional_damage Long
        hp_recovery_timespan Long
        sp_recovery_timespan Long
        upScale Float
        upScaleRate Float,Float
        antiHealNoRefresh Float,Float
        sacrifice Float,Int,Float,Float,Long,String
        add_last_damage Float,Float
        ItemSpecialBuff
        summon_mob Int,Long,Long
        summon_mob2 Int,Long,Long,Float,Float,Float
        summon_mob3 Int,Long,Long
        summon_mob4 Int,Float,Float,Float,Float,Float
        summon_kill Float
        summon_delete Int,Float
        summon_attack Int,Int
        summon_target Int
        summon_back Int
        summon_warp Int
        summon_object Int,Float,Float,Float,Float
        transform Int,Float
        cancel_transform Float
        upPhyDamageBaseMax Int @CorrectionEffectUI121
        upMagDamageBaseMax Int @CorrectionEffectUI122
        upHealDamageBaseMax Int,Float,Float,Float,Float @CorrectionEffectUI123
        upSpeedRate Float,Float @CrystalCaseMenuUI26
        upSpeed Int,Int @CrystalCaseMenuUI26
        upChargeSpeedRate_dependDex Float,Int,Int
        upChargeSpeedRate Float,Float チャージ時間加速
        upAttackSpeedRate Float,Float @CorrectionEffectUI18
        upCastSpeedRate Float,Float @CorrectionEffectUI19
        upCoolSpeedRate Float,Float @CorrectionEffectUI16
        upCollisionRate Float,Float ヒット判定範囲拡張
        upCostSpCutRate Float SP消費
        rolling_up Float,Float ステップ回避無敵時間
        upRangeRate Float,Float スキル射程
        upExpRate Float @CorrectionEffectUI21
        upJobExpRate Float @CorrectionEffectUI22
        upItemDropRate Float @CorrectionEffectUI23
        upMonsterIdDropRate Float
        upMonsterIdDropRate Float
        upRaceDropRate Float
        upInspection Long 戦闘力
        upBagWeight Long @CorrectionEffectUI26
        upHpRate FloatRate,Float @CorrectionEffectUI3
        upSpRate FloatRate,Float @CorrectionEffectUI4
        upAtkRate IntRate,Float @StatusMainUI17
        upMagAtkRate IntRate,Float @StatusMainUI18
        upDefRate IntRate,Float @CorrectionEffectUI14
        upMagDefRate IntRate,Float @CorrectionEffectUI15
        upHprAdd FloatRate,Float @CorrectionEffectUI3
        upSprAdd FloatRate,Float @CorrectionEffectUI4
        upHprAdd_dependDex FloatRate,Int,Int
        upSprAdd_dependDex FloatRate,Int,Int
        upHp Int,Float @CorrectionEffectUI3
        upSp Int,Float @CorrectionEffectUI4
        upAtk Int,Float @StatusMainUI17
        upAtkMulti Float,Float @StatusMainUI17
        upMinAtk Int,Float @CorrectionEffectUI10
        upMaxAtk Int,Float @CorrectionEffectUI11
        upMagAtk Int,Float @StatusMainUI18
        upMagAtkMulti Float,Float @StatusMainUI18
        upMinMagAtk Int,Float @CorrectionEffectUI12
        upMaxMagAtk Int,Float @CorrectionEffectUI13
        upDef Int,Float @CorrectionEffectUI14
        upAdd_Def Int,Float @CorrectionEffectUI117
        upMagDef Int,Float @CorrectionEffectUI15
        upAdd_MagDef Int,Float @CorrectionEffectUI118
        upHpr Int,Float
        upSpr Int,Float
        upHpr_dependDex FloatRate,Int,Int @CorrectionEffectUI3
        upSpr_dependDex FloatRate,Int,Int @CorrectionEffectUI4
        upAtkCritical Int,Float @CorrectionEffectUI17
        upDefCritical Int,Float @CorrectionEffectUI64
        upStrRate IntRate,Float @CorrectionEffectUI5
        upIntRate IntRate,Float @CorrectionEffectUI6
        upVitRate IntRate,Float @CorrectionEffectUI7
        upMenRate IntRate,Float @CorrectionEffectUI8
        upDexRate IntRate,Float @CorrectionEffectUI9
        upStr Int,Float @CorrectionEffectUI5
        upInt Int,Float @CorrectionEffectUI6
        upVit Int,Float @CorrectionEffectUI7
        upMen Int,Float @CorrectionEffectUI8
        upDex Int,Float @CorrectionEffectUI9
        upStrMulti Int,Float @CorrectionEffectUI5
        upVitMulti Int,Float @CorrectionEffectUI7
        upIntMulti Int,Float @CorrectionEffectUI6
        upMenMulti Int,Float @CorrectionEffectUI8
        upDexMulti Int,Float @CorrectionEffectUI9
        upBase5StatusLimitFix Int 5ステ上限
        upStrStatusLimitFix Int STR上限
        upIntStatusLimitFix Int INT上限
        upVitStatusLimitFix Int VIT上限
        upMenStatusLimitFix Int MEN上限
        upDexStatusLimitFix Int DEX上限
        upResistPhys Float,Float @CorrectionEffectUI62
        upResistMag Float,Float @CorrectionEffectUI63
        upMonsterIdDamageRate FloatRate,Float
        upMonsterIdRegistRate FloatRate,Float
        upSummonMobDamageRate FloatRate,Long 対召喚獣ダメージ増加
        upRankDiffPhyDamRate Float,Float @CorrectionEffectUI193
        upRankDiffPhyResiRate Float,Float @CorrectionEffectUI194
        upRankDiffMagDamRate Float,Float @CorrectionEffectUI195
        upRankDiffMagResiRate Float,Float @CorrectionEffectUI196
        upMonsterIdDamageFix Int,Long
        upMonsterIdRegistFix Int,Float
        upRaceDamageRate Int,FloatRate
        upRaceRegistRate Int,FloatRate
        upRaceDamageFix Int,Long
        upRaceRegistFix Int,Long
        upDistanceTypeDamageRate Int,IntRate 距離タイプ +up
        upDistanceTypeResistRate Int,IntRate 距離タイプ +resist
        upDistanceTypeDamageFix Int,Long 距離タイプ +up
        upDistanceTypeResistFix Int,Long 距離タイプ +resist
        upResistFire IntRate,Float @CorrectionEffectUI65 +resist
        upResistWater IntRate,Float @CorrectionEffectUI66 +resist
        upResistWind IntRate,Float @CorrectionEffectUI67 +resist
        upResistEarth IntRate,Float @CorrectionEffectUI68 +resist
        upResistLight IntRate,Float @CorrectionEffectUI69 +resist
        upResistDark IntRate,Float @CorrectionEffectUI70 +resist
        upResistNormal IntRate,Float 無属性攻撃 +resist
        AbsorbFire IntRate,Float @CorrectionEffectUI65 +absorb
        AbsorbWater IntRate,Float @CorrectionEffectUI66 +absorb
        AbsorbWind IntRate,Float @CorrectionEffectUI67 +absorb
        AbsorbEarth IntRate,Float @CorrectionEffectUI68 +absorb
        AbsorbLight IntRate,Float @CorrectionEffectUI69 +absorb
        AbsorbDark IntRate,Float @CorrectionEffectUI70 +absorb
        AbsorbNormal IntRate,Float 無属性攻撃 +absorb
        upFireDamage IntRate,Float @CorrectionEffectUI65 +up
        upWaterDamage IntRate,Float @CorrectionEffectUI66 +up
        upWindDamage IntRate,Float @CorrectionEffectUI67 +up
        upEarthDamage IntRate,Float @CorrectionEffectUI68 +up
        upLightDamage IntRate,Float @CorrectionEffectUI69 +up
        upDarkDamage IntRate,Float @CorrectionEffectUI70 +up
        upNormalDamage IntRate,Float 無属性攻撃 +up
        upProperElementUpRate Int,Int,FloatRate
        upProperElementResistRate Int,Int,FloatRate
        upJobDamageFix Int,Long
        upJobResistFix Int,Long
        upJobDamageRate FloatRate,Float
        upJobResistRate FloatRate,Float
        upJobLimitOverDamageRate FloatRate,Float
        upJobLimitOverDamageResistRate FloatRate,Long
        upFeatureRingSkillDamageRate FloatRate,Float
        upFeatureRingSkillResistRate FloatRate,Long
        stun_avoid
        sick IntRate,Float 病気 +inflict
        stun IntRate,Float 気絶 +inflict
        poison IntRate,Float 毒 +inflict
        sleep IntRate,Float 睡眠 +inflict
        silence IntRate,Float 沈黙 +inflict
        confusion IntRate,Float 混乱 +inflict
        fear IntRate,Float 恐怖 +inflict
        curse IntRate,Int 呪い +inflict
        frostbite IntRate,Float,Float,Float,Float 凍結 +inflict
        antiHeal IntRate,Float 回復減衰 +inflict
        electricshock IntRate,Float 感電 +inflict
        bleeding IntRate,Float,Float,Long,Float 出血 +inflict
        restrict_dash IntRate,Float ダッシュ禁止 +inflict
        stop IntRate,Float 移動禁止 +inflict
        petrification IntRate,Float 石化 +inflict
        flash IntRate,Float 閃光 +inflict
        blind IntRate,Float 暗黒 +inflict
        detention IntRate,Float 拘束 +inflict
        resist_condition IntRate 状態異常 +tolerance
        resist_stunrate IntRate,Float 気絶 +tolerance
        resist_poisonrate IntRate,Float 毒 +tolerance
        resist_sleeprate IntRate,Float 睡眠 +tolerance
        resist_frostbiterate IntRate,Float 凍結 +tolerance
        resist_electricshockrate IntRate 感電 +tolerance
        resist_restrictDashrate IntRate,Float ダッシュ禁止 +tolerance
        resist_confusionrate IntRate 混乱 +tolerance
        resist_silencerate IntRate 沈黙 +tolerance
        resist_antiHealrate IntRate 回復減衰 +tolerance
        resist_bleedingrate IntRate 出血 +tolerance
        resist_petrificationrate IntRate 石化 +tolerance
        resist_stoprate IntRate 移動禁止 +tolerance
        resist_blindrate IntRate 暗黒 +tolerance
        resist_flashrate IntRate 閃光 +tolerance
        resist_detentionrate IntRate 拘束 +tolerance
        resist_fearrate IntRate 恐怖 +tolerance
        resist_curserate IntRate 呪い +tolerance
        resist_blowrate IntRate 吹き飛ばし +tolerance
        resist_slowdownrate FloatPer @ConditionCaseUI30
        resist_atkspddownrate FloatPer @ConditionCaseUI31
        resist_castslowdownrate FloatPer @CorrectionEffectUI138
        resist_coolspeeddownrate FloatPer @CorrectionEffectUI135
        resist_weaponbreakrate FloatPer @CorrectionEffectUI136
        resist_armorbreakrate FloatPer @CorrectionEffectUI137
        resist_atkdownrate FloatPer @CorrectionEffectUI139
        resist_magatkdownrate FloatPer @CorrectionEffectUI142
        resist_defdownrate FloatPer @CorrectionEffectUI141
        resist_magdefdownrate FloatPer @CorrectionEffectUI139
        resist_strdownrate FloatPer @CorrectionEffectUI143
        resist_intdownrate FloatPer @CorrectionEffectUI144
        resist_vitdownrate FloatPer @CorrectionEffectUI145
        resist_mendownrate FloatPer @CorrectionEffectUI146
        resist_dexdownrate FloatPer @CorrectionEffectUI147
        resist_allcaserate FloatPer レジストケース全耐性
        upDaggerRegistRate IntRate @CorrectionEffectUI135
        upThSwordRegistRate IntRate @CorrectionEffectUI135
        upBluntRegistRate IntRate @CorrectionEffectUI135
        upGunRegistRate IntRate @CorrectionEffectUI135
        upThBowRegistRate IntRate @CorrectionEffectUI135
        upKnuckleRegistRate IntRate @CorrectionEffectUI135
        upWandRegistRate IntRate @CorrectionEffectUI135
        upSpearRegistRate IntRate @CorrectionEffectUI135
        weapon_break IntRate,Float 武器破壊
        armor_break IntRate,Float 防具破壊
        restrict_skill Long,FloatRate
        setCompRankPTLeader Long,IntRate
        """;
}
