namespace PlovikStudio.Utilities;

/// <summary>Sits beside what is saved and names its record.</summary>
public interface IUniqueKeyContainer
{
    /// <summary>The same in every run.</summary>
    string UniqueID { get; }
}
