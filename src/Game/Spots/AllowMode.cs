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
    public static bool Allows<TType, TData>(this AllowMode mode, TData data, List<TType> types, List<TData> names)
        where TType : struct, Enum
        where TData : IdPath => mode switch
        {
            AllowMode.All => true,
            AllowMode.CustomType => IsListed(types, data),
            AllowMode.CustomItem => names.Contains(data),
            AllowMode.Exclude => !IsListed(types, data) && !names.Contains(data),
            _ => false,
        };

    private static bool IsListed<TType>(List<TType> types, IdPath data) where TType : struct, Enum =>
        types.Exists(type => Convert.ToInt32(type) == data.TypeId);
}
