/// <summary>All pets of the account.</summary>
public sealed class PetListingResponse : ResponsePacket
{
    public PetData[]? pets;

    public override void Body(Codec c)
    {
        c.List16(ref pets, static (Codec c, ref PetData pet) =>
        {
            c.I64(ref pet.pet_uid);
            c.I32(ref pet.pet_no);
            c.Bool(ref pet.lock_flg);
            c.I16(ref pet.st_lv);
            c.I32(ref pet.st_exp);
            c.U8(ref pet.taking_mode);
            c.I32(ref pet.taking_character_no);
        });
        if (c.More())
            c.Each<PetData>(pets, static (Codec c, ref PetData pet) => c.List16(ref pet.taking_character_name!, static (Codec c, ref string name) => c.Str8(ref name!)));
        if (c.More())
            c.Each<PetData>(pets, static (Codec c, ref PetData pet) => c.Bool(ref pet.crystal_flg));
        if (c.More())
            c.Each<PetData>(pets, static (Codec c, ref PetData pet) =>
                c.List16(ref pet.crystal_character_name!,
                    static (Codec c, ref string name) => c.Str16(ref name!)));
    }
}
