namespace Slipline.Engine.Data;

/// <summary>What a number or a text of a data file has to be, told at the member that takes it. Lists are checked item by item.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Parameter)]
public abstract class CheckAttribute : Attribute
{
    /// <summary>What was expected, if the value is not that.</summary>
    internal abstract string? Complaint(object value, DataReader reader);
}

/// <summary>A number in a range, both ends included.</summary>
public sealed class BetweenAttribute(double min, double max) : CheckAttribute
{
    internal override string? Complaint(object value, DataReader reader) =>
        value is IConvertible && Convert.ToDouble(value) is var number && (number < min || number > max)
            ? $"a number from {min} to {max} was expected, not {value}"
            : null;
}

public sealed class AtLeastAttribute(double min) : CheckAttribute
{
    internal override string? Complaint(object value, DataReader reader) =>
        value is IConvertible && Convert.ToDouble(value) < min ? $"a number of at least {min} was expected, not {value}" : null;
}

public sealed class AboveAttribute(double limit) : CheckAttribute
{
    internal override string? Complaint(object value, DataReader reader) =>
        value is IConvertible && Convert.ToDouble(value) <= limit ? $"a number above {limit} was expected, not {value}" : null;
}

/// <summary>The key of an asset that exists. Empty: none.</summary>
public sealed class AssetKeyAttribute : CheckAttribute
{
    internal override string? Complaint(object value, DataReader reader) =>
        value is string { Length: > 0 } key && reader.Assets?.Has(key) == false ? $"there is no asset \"{key}\"" : null;
}

/// <summary>Data with rules that concern several of its members.</summary>
public interface ICheckedData
{
    /// <summary>What is wrong with it, in the words of whoever has to mend it.</summary>
    IEnumerable<string> FindMistakes();
}
