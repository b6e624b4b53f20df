using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The looks that a styling tool offers to people of one age. If not set, it offers all looks.</summary>
public abstract class StyleChoice : AgedConfig
{
    internal abstract List<int>? Looks { get; }
}

/// <summary>The looks offered to each age.</summary>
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
