namespace System.Runtime.CompilerServices;

/// <summary>Lets records compile for the old framework that compiler extensions run on.</summary>
internal static class IsExternalInit;
