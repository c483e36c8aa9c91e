namespace System.Runtime.CompilerServices;

/// <summary>Required for records in .NET Standard 2.0, which compiler extensions target.</summary>
internal static class IsExternalInit;
