namespace Slipline.Engine.Data;

/// <summary>
/// A check of a number or a text in a data file, declared on the member that receives it. Lists are checked item by item.
/// </summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field | AttributeTargets.Parameter)]
public abstract class CheckAttribute : Attribute
{
    /// <summary>Describes what was expected, or returns null if the value is valid.</summary>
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

/// <summary>The key of an existing asset. An empty text means none.</summary>
public sealed class AssetKeyAttribute : CheckAttribute
{
    internal override string? Complaint(object value, DataReader reader) =>
        value is string { Length: > 0 } key && reader.Assets?.Has(key) == false ? $"there is no asset \"{key}\"" : null;
}

/// <summary>Data with rules that involve several of its members.</summary>
public interface ICheckedData
{
    /// <summary>One message for each mistake, written for the person who edits the file.</summary>
    IEnumerable<string> FindMistakes();
}
