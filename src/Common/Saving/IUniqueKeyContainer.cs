namespace PlovikStudio.Utilities;

/// <summary>Sits beside what is saved and names its record.</summary>
public interface IUniqueKeyContainer
{
    /// <summary>Key of the saved record, the same in every run.</summary>
    string UniqueID { get; }
}
