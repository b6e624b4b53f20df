namespace Marigold.Game;

/// <summary>Which objects of one kind a spot accepts: all, the listed types, those listed by name, or all except the listed ones.</summary>
public enum AllowMode
{
    All,
    CustomType,
    CustomItem,
    CustomAnimal = CustomItem,
    CustomSpirit = CustomItem,
    Exclude,
}

internal static class AllowModes
{
    public static bool Allows<TType, TData>(this AllowMode mode, TData who, List<TType> types, List<TData> names)
        where TType : struct, Enum
        where TData : IdPath => mode switch
        {
            AllowMode.All => true,
            AllowMode.CustomType => IsListed(types, who),
            AllowMode.CustomItem => names.Contains(who),
            AllowMode.Exclude => !IsListed(types, who) && !names.Contains(who),
            _ => false,
        };

    private static bool IsListed<TType>(List<TType> types, IdPath who) where TType : struct, Enum =>
        types.Exists(type => Convert.ToInt32(type) == who.TypeId);
}
