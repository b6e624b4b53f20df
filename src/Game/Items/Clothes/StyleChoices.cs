using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What a tool can do for the people of one age; if nothing is said, all that there is.</summary>
public abstract class StyleChoice : AgedConfig
{
    internal abstract List<int>? Looks { get; }
}

/// <summary>The same for each age.</summary>
public abstract class StyleChoices<T> : ByAge<T> where T : StyleChoice, new()
{
    internal new List<int>? Of(int age) => base.Of(age)?.Looks;
}

public sealed class HairStyleData : StyleChoices<HairStyleChoice>;

public sealed class CheekStyleData : StyleChoices<CheekStyleChoice>;

public sealed class MouthStyleData : StyleChoices<MouthStyleChoice>;

public sealed class HairStyleChoice : StyleChoice
{
    [Main, Id("HairStyle")] public List<int>? hairStyles;
    internal override List<int>? Looks => hairStyles;
}

public sealed class CheekStyleChoice : StyleChoice
{
    [Main, Id("Cheek")] public List<int>? cheeks;
    internal override List<int>? Looks => cheeks;
}

public sealed class MouthStyleChoice : StyleChoice
{
    [Main, Id("Mouth")] public List<int>? mouths;
    internal override List<int>? Looks => mouths;
}
